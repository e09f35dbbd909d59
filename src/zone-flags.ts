/** Nobody here sets handlers as properties (`onclick = …`), so zone.js need not wrap them all at the start. */
(globalThis as { __Zone_disable_on_property?: boolean }).__Zone_disable_on_property = true;
