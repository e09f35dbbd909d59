import { NgModule } from '@angular/core';
import { RouterModule } from '@angular/router';
import { ProgramRoutes } from './program.routes';

/** The player of programs, with every page that a program can hold. */
@NgModule({ imports: [RouterModule.forChild(ProgramRoutes)] })
export class ProgramModule {}
