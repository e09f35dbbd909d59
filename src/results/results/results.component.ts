import { ChangeDetectionStrategy, Component, inject, OnInit } from '@angular/core';
import { Router } from '@angular/router';

/** On a phone the results are part of the home screen, and their own address leads there. */
@Component({
  selector: 'results-page',
  template: '',
  changeDetection: ChangeDetectionStrategy.Eager,
})
export class ResultsComponent implements OnInit {
  private readonly router = inject(Router);

  ngOnInit(): void {
    void this.router.navigateByUrl('home');
  }
}
