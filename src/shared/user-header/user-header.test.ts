import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { ContextService } from '../../core/services/context.service';
import { provideApp } from '../../testing/providers';
import { PageBase } from '../page-base';
import { UserHeaderComponent } from './user-header.component';

@Component({
  template: '<user-header headertitle="Home" />',
  imports: [UserHeaderComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
class TabComponent extends PageBase {
  override ngOnInit(): void {
    super.ngOnInit();
    this.ContextService.setNavigationScreen(true);
  }
}

@Component({
  template: '<user-header headertitle="Tools" settingspath="settings/reset" />',
  imports: [UserHeaderComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
class ToolsComponent extends PageBase {}

it('shows the logo on the tabs and the title on every other page, whose gear leads there and back', async () => {
  const routes = [{ path: 'tab', component: TabComponent }, { path: 'tools', component: ToolsComponent }, { path: '**', children: [] }];
  TestBed.configureTestingModule({ providers: [provideApp(routes)] });
  const harness = await RouterTestingHarness.create();
  const find = (what: string) => harness.fixture.nativeElement.querySelector(what);
  await harness.navigateByUrl('tab');
  expect([find('h1'), find('.logo') !== null, find('[aria-label="Settings"]')]).toEqual([null, true, null]);
  await harness.navigateByUrl('tools');
  await harness.fixture.whenStable();
  expect([find('h1')?.textContent, find('.logo')]).toEqual(['Tools', null]);
  find('[aria-label="Settings"]').click();
  await harness.fixture.whenStable();
  expect([TestBed.inject(Router).url, TestBed.inject(ContextService).getBackRoute()]).toEqual(['/settings/reset', '/tools']);
});
