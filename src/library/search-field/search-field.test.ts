import { TestBed } from '@angular/core/testing';
import { provideShared } from '../../shared/provide-shared';
import { SearchFieldComponent } from './search-field.component';

it.each([
  ['the return key', null, 1],
  ['a tap beside it', 'p', 1],
  ['a tap on something else to do', 'b', 0],
])('searches when a field that was typed in is left by %s', (_how, pressed, searches) => {
  TestBed.configureTestingModule({ providers: [provideShared()] });
  const field = TestBed.createComponent(SearchFieldComponent);
  field.detectChanges();
  const search = vi.fn();
  field.componentInstance.search.subscribe(search);
  document.body.insertAdjacentHTML('beforeend', '<main><p></p><button><b></b></button></main>');
  const input: HTMLInputElement = field.nativeElement.querySelector('input');
  input.dispatchEvent(new Event('focus'));
  if (pressed) document.querySelector(`main ${pressed}`)!.dispatchEvent(new Event('pointerdown', { bubbles: true }));
  input.dispatchEvent(new Event('change'));
  expect(search).toHaveBeenCalledTimes(searches);
  document.querySelector('main')!.remove();
});
