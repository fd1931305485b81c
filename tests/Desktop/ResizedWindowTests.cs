using Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop.Tests;

/// <summary>A window that a graphics card draws, or what stands in for it. Without either there is nothing to test.</summary>
public sealed unsafe class ResizedWindowTests
{
    private const int Sizes = 60;

    /// <summary>Pulls the window to ever new sizes and keeps a picture as large as each, as the game does.</summary>
    private sealed class Pulled : IShow
    {
        private int step;

        /// <summary>Bytes of pictures that the card holds at the end.</summary>
        public long Held { get; private set; }

        public bool HasEnded => step >= Sizes;
        public SKRect? WritingPlace => null;

        public void Handle(in InputEvent input) { }

        public void Step()
        {
            step++;
            int count;
            var windows = SDL_GetWindows(&count);
            SDL_SetWindowSize(windows[0], 800 + step, 1600 - step);
            SDL_free(windows);
        }

        public void Draw(SKCanvas canvas, int width, int height)
        {
            using var surface = SKSurface.Create(canvas.Context, true, new SKImageInfo(width, height));
            surface.Canvas.Clear(SKColors.Green);
            canvas.DrawSurface(surface, 0, 0);
            ((GRContext)canvas.Context!).GetResourceCacheUsage(out _, out var held);
            Held = held;
        }
    }

    [Fact]
    public void PicturesOfOldSizesAreNotKept()
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen");
        try
        {
            using var window = new DesktopWindow("test", DrawnWith.OpenGl);
            if (!window.HasCard) return;
            var show = new Pulled();
            window.Run(show);
            Assert.InRange(show.Held, 0, 800 * 1600 * 4 * 5);
        }
        finally
        {
            SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        }
    }
}
