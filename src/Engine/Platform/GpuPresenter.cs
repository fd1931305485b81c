using System.Runtime.InteropServices;
using SDL;
using SkiaSharp;
using static SDL.SDL3;

namespace Engine;

/// <summary>Draws with OpenGL.</summary>
internal sealed unsafe class GpuPresenter(SDL_Window* window, SDL_GLContextState* gl, GRContext context) : Presenter
{
    private const uint Rgba8 = 0x8058;
    private const uint Renderer = 0x1F01;

    /// <summary>How drivers name themselves that have the processor draw. Drawing in memory takes it a fraction of that work.</summary>
    private static readonly string[] WithoutCard = ["llvmpipe", "softpipe", "SwiftShader", "Software"];

    private WindowSurface? target;

    /// <summary>Null where OpenGL does not work, or no card does its work. The window must have been made for it.</summary>
    public static GpuPresenter? TryCreate(SDL_Window* window, bool mayLackCard)
    {
        var gl = SDL_GL_CreateContext(window);
        if (gl == null)
            return null;
        if (!mayLackCard && !HasCard())
        {
            SDL_GL_DestroyContext(gl);
            return null;
        }
        SDL_GL_SetSwapInterval(1);
        // The usual way finds nothing where there is no X server; the other one ends in a crash where there is.
        using var functions = GRGlInterface.Create() ?? GRGlInterface.Create(static name => SDL_GL_GetProcAddress(name));
        if (functions != null && GRContext.CreateGl(functions) is { } context)
            return new GpuPresenter(window, gl, context);
        SDL_GL_DestroyContext(gl);
        return null;
    }

    public override void Dispose()
    {
        base.Dispose();
        target?.Surface.Dispose();
        context.Dispose();
        SDL_GL_DestroyContext(gl);
    }

    protected override WindowSurface? FitWindow()
    {
        int width, height;
        if (context.IsAbandoned || !SDL_GetWindowSizeInPixels(window, &width, &height))
            return null;
        if (target is { } present && present.Width == width && present.Height == height)
            return present;

        target?.Surface.Dispose();
        target = null;
        // Whatever was drawn for the old size would wait in vain to be used again, as much as fits into the cache.
        context.PurgeUnlockedResources(scratchResourcesOnly: true);
        using var frame = new GRBackendRenderTarget(width, height, 0, 0, new GRGlFramebufferInfo(0, Rgba8));
        if (SKSurface.Create(context, frame, GRSurfaceOrigin.BottomLeft, SKColorType.Rgba8888) is { } surface)
            target = new WindowSurface(surface, width, height);
        return target;
    }

    protected override SKSurface? CreatePicture(int width, int height) =>
        SKSurface.Create(context, true, new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Opaque));

    protected override bool Show()
    {
        context.Flush();
        return SDL_GL_SwapWindow(window);
    }

    private static bool HasCard()
    {
        var getString = (delegate* unmanaged<uint, byte*>)SDL_GL_GetProcAddress("glGetString");
        string name = getString == null ? "" : Marshal.PtrToStringUTF8((nint)getString(Renderer)) ?? "";
        return !WithoutCard.Any(name.Contains);
    }
}
