/*
 * Runs moving shapes in a window drawn in memory, then draws the same state once more on a single
 * canvas and compares the two byte by byte. The show keeps its step count after the run, so both
 * drawings are of the same moment.
 */
using Engine;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Desktop.Tests;

/// <summary>A window without a graphics card, which all cores draw.</summary>
public sealed unsafe class MemoryWindowTests
{
    /// <summary>Shapes over the whole picture, one of them in a layer of its own. They move with each step.</summary>
    private sealed class Shapes : IShow
    {
        /// <summary>
        /// Changed by Step alone and only read by Draw, so drawing again gives the same shapes.
        /// </summary>
        private int step;

        public int Steps { get; init; }
        public bool HasEnded => step >= Steps;
        public SKRect? WritingPlace => null;

        public void Handle(in InputEvent input) { }
        public void Step() => step++;

        public void Draw(SKCanvas canvas, int width, int height)
        {
            using var paint = new SKPaint { Color = SKColors.Orange };
            canvas.Clear(SKColors.SeaGreen);
            // SetMatrix replaces the matrix the canvas had. After three steps the shift is 3
            // across and 6 down, so a picture from an earlier step would not match.
            canvas.SetMatrix(SKMatrix.CreateTranslation(step, step * 2));
            canvas.DrawRect(width / 4, height / 4, width / 3, height / 2, paint);
            // Inside the layer, Clear fills only the clipped rectangle. Restore ends the clip and
            // lays the result over the rest.
            canvas.SaveLayer();
            canvas.ClipRect(SKRect.Create(20, 30, width / 2, height / 2));
            canvas.Clear(SKColors.Navy);
            canvas.Restore();
        }
    }

    [Theory]
    [InlineData(405, 720)]
    [InlineData(900, 700)]
    public void AllCoresTogetherDrawWhatOneDraws(int width, int height)
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "dummy");
        try
        {
            using var window = new DesktopWindow("test", DrawnWith.Memory);
            int count;
            var windows = SDL_GetWindows(&count);
            SDL_SetWindowSize(windows[0], width, height);
            SDL_free(windows);
            var show = new Shapes { Steps = 3 };
            window.Run(show);

            using var shown = window.Picture(show);
            // The same size and pixel format as the shown picture, without which the bytes could
            // not be compared.
            using var expected = new SKBitmap(shown.Info);
            using (var canvas = new SKCanvas(expected)) show.Draw(canvas, shown.Width, shown.Height);
            // The width is left out, because in the wide window the picture is narrower than the
            // window.
            Assert.Equal(height, shown.Height);
            Assert.True(shown.GetPixelSpan().SequenceEqual(expected.GetPixelSpan()));
        }
        finally
        {
            SDL_ResetHint(SDL_HINT_VIDEO_DRIVER);
        }
    }
}
