/*
 * Wraps the pixels that SDL keeps for the window in a Skia surface, so a picture that fills the
 * window is drawn straight into them. For each picture the base class calls FitWindow, then Draw,
 * then Show. Surface and strips are kept until what they were made for changes.
 */
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws in memory, for computers without a graphics card or with one that makes trouble.</summary>
internal sealed unsafe class MemoryPresenter(SDL_Window* window) : Presenter
{
    private WindowSurface? target;
    private nint pixels;
    private Strips? strips;

    public override void Dispose()
    {
        base.Dispose();
        strips?.Dispose();
        target?.Surface.Dispose();
    }

    protected override WindowSurface? FitWindow()
    {
        // The desktop replaces its surface when the window is resized.
        var desktop = SDL_GetWindowSurface(window);
        if (desktop == null)
            return null;
        // The address counts as well as the size: a surface over replaced pixels would write into
        // memory no longer the window's.
        if (target is { } present && desktop->pixels == pixels && desktop->w == present.Width && desktop->h == present.Height)
            return present;

        target?.Surface.Dispose();
        target = null;
        pixels = desktop->pixels;
        var info = new SKImageInfo(desktop->w, desktop->h, ColorType(desktop->format), SKAlphaType.Opaque);
        if (SKSurface.Create(info, desktop->pixels, desktop->pitch) is { } surface)
            target = new WindowSurface(surface, desktop->w, desktop->h);
        return target;
    }

    protected override SKSurface? CreatePicture(int width, int height) =>
        SKSurface.Create(AtlasFile.PageInfo(width, height).WithAlphaType(SKAlphaType.Opaque));

    protected override void Draw(IShow show, SKSurface surface)
    {
        // A resize can bring another surface, and strips serve just the one they were made with.
        if (strips?.IsOf(surface) != true)
        {
            strips?.Dispose();
            strips = new Strips(surface);
        }
        strips.Draw(show, Box.Width, Box.Height);
    }

    protected override bool Show() => SDL_UpdateWindowSurface(window);

    /// <summary>
    /// SDL names channels from the highest bit, Skia by their order in memory: 0xXXRRGGBB lies
    /// there as B, G, R, X on little-endian processors. Unknown yields no surface, so Present
    /// returns false.
    /// </summary>
    private static SKColorType ColorType(SDL_PixelFormat format) => format switch
    {
        SDL_PixelFormat.SDL_PIXELFORMAT_XRGB8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ARGB8888 => SKColorType.Bgra8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_XBGR8888 or SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888 => SKColorType.Rgba8888,
        SDL_PixelFormat.SDL_PIXELFORMAT_RGB565 => SKColorType.Rgb565,
        _ => SKColorType.Unknown,
    };
}
