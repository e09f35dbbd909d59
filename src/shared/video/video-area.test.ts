import { ComponentFixture, TestBed } from '@angular/core/testing';
import { provideApp } from '../../testing/providers';
import { VideoAreaComponent } from './video-area.component';
import { VideoPlayer } from './video-player';

it('hands its film to the player, also the next one on the same page, and takes it away with the page', async () => {
  vi.spyOn(HTMLMediaElement.prototype, 'load').mockReturnValue();
  vi.spyOn(HTMLMediaElement.prototype, 'pause').mockReturnValue();
  TestBed.configureTestingModule({ providers: provideApp() });
  const player = TestBed.runInInjectionContext(() => new VideoPlayer({ surroundings: [] }));
  const area: ComponentFixture<VideoAreaComponent> = TestBed.createComponent(VideoAreaComponent);
  area.componentRef.setInput('player', player);
  const film = () => area.nativeElement.querySelector('video') as HTMLVideoElement;

  for (const name of ['first.mp4', 'second.mp4']) {
    area.componentRef.setInput('source', name);
    area.detectChanges();
    await area.whenStable();
    expect(player.VideoFile).toBe(film());
    expect(film().querySelector('source')?.getAttribute('src')).toBe(name);
    expect(player.VideoCanPlay).toBe(false);
    for (const event of ['loadedmetadata', 'play', 'pause', 'play']) {
      film().dispatchEvent(new Event(event));
      area.detectChanges();
      await new Promise((resolve) => setTimeout(resolve, 5));
    }
    expect([player.bVideoPlaying, film().children.length]).toEqual([true, 1]);
  }
  area.destroy();
  expect(player.VideoFile).toBeNull();
});
