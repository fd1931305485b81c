using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws with OpenGL.</summary>
internal sealed unsafe class GpuPresenter : Presenter
{
    private const uint Rgba8 = 0x8058;

    private readonly SDL_Window* _window;
    private readonly SDL_GLContextState* _gl;
    private readonly GRContext _context;
    private WindowSurface? _surface;

    private GpuPresenter(SDL_Window* window, SDL_GLContextState* gl, GRContext context)
    {
        _window = window;
        _gl = gl;
        _context = context;
    }

    /// <summary>Null where OpenGL does not work. The window must have been made for it.</summary>
    public static GpuPresenter? TryCreate(SDL_Window* window)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
            return null;
        SDL_GL_SetSwapInterval(1);
        using var functions = GRGlInterface.Create();
        if (functions != null && GRContext.CreateGl(functions) is { } context)
            return new GpuPresenter(window, gl, context);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    public override void Dispose()
    {
        base.Dispose();
        _surface?.Surface.Dispose();
        _context.Dispose();
        SDL_GL_DestroyContext(_gl);
    }

    protected override WindowSurface? FitWindow()
    {
        int width, height;
        if (_context.IsAbandoned || !SDL_GetWindowSizeInPixels(_window, &width, &height))
            return null;
        if (_surface is { } present && present.Width == width && present.Height == height)
            return present;

        _surface?.Surface.Dispose();
        _surface = null;
        using var target = new GRBackendRenderTarget(width, height, 0, 0, new GRGlFramebufferInfo(0, Rgba8));
        if (SKSurface.Create(_context, target, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888) is { } surface)
            _surface = new WindowSurface(surface, width, height);
        return _surface;
    }

    protected override SKSurface? CreatePicture(int width, int height) =>
        SKSurface.Create(_context, true, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));

    protected override bool Show()
    {
        _context.Flush();
        return SDL_GL_SwapWindow(_window);
    }
}
