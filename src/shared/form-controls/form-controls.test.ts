import { Component, ChangeDetectionStrategy } from '@angular/core';
import { ComponentFixture, TestBed } from '@angular/core/testing';
import { FormsModule } from '@angular/forms';
import { VnCheckboxComponent } from './vn-checkbox.component';
import { VnRadioGroupComponent } from './vn-radio-group.component';

@Component({
  template: `
    <vn-checkbox name="terms" text="I agree" [(ngModel)]="agreed" />
    <vn-radio-group [items]="units" [(ngModel)]="unit" (ngModelChange)="changes = changes + 1" />
    <vn-radio-group [items]="units" />
  `,
  imports: [FormsModule, VnCheckboxComponent, VnRadioGroupComponent],
  changeDetection: ChangeDetectionStrategy.Eager,
})
class Form {
  agreed = true;
  unit = 0;
  changes = 0;
  units = [
    { value: 0, name: 'Centimetres' },
    { value: 1, name: 'Feet' },
  ];
}

describe('the form controls', () => {
  let form: ComponentFixture<Form>;
  const inputs = () => [...form.nativeElement.querySelectorAll('input')] as HTMLInputElement[];

  beforeEach(async () => {
    form = TestBed.createComponent(Form);
    form.detectChanges();
    await form.whenStable();
    form.detectChanges();
  });

  it('show what the form holds and hand back what the person chose', () => {
    const [box, centimetres, feet] = inputs();
    expect([box.checked, centimetres.checked, feet.checked]).toEqual([true, true, false]);
    expect(form.componentInstance.changes).toBe(0);

    form.nativeElement.querySelector('label[for=terms-checkbox]').click();
    feet.click();
    expect(form.componentInstance).toMatchObject({ agreed: false, unit: 1, changes: 1 });
  });

  it('keep two groups without a name apart', () => {
    const names = inputs().slice(1).map((input) => input.name);
    expect(names[0]).toBe(names[1]);
    expect(names[0]).not.toBe(names[2]);
  });
});
