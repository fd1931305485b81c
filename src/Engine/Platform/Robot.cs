using SkiaSharp;

namespace Engine;

/// <summary>Plays the game without a window: lets time pass, taps what it finds by name, and takes pictures. Tests and tools use it.</summary>
public sealed class Robot(Stage stage, int width = 1080, int height = 1920)
{
    private readonly List<Camera> cameras = [];

    /// <summary>Lets some seconds of game time pass, as fast as the computer can.</summary>
    public void Run(float seconds)
    {
        Screen.Size = new Vector2(width, height);
        for (var steps = (int)MathF.Round(seconds * 60); steps > 0 && !stage.HasEnded; steps--) stage.Step();
    }

    /// <summary>Runs until something is true. Throws when that takes more than the given seconds.</summary>
    public void RunUntil(Func<bool> condition, string what, float seconds = 20)
    {
        for (var steps = seconds * 60; !condition(); steps--)
        {
            if (steps <= 0 || stage.HasEnded) throw new TimeoutException($"{what} did not happen within {seconds} seconds");
            stage.Step();
        }
    }

    /// <summary>The shown object of a name, in any open scene, the last one when there are several.</summary>
    public SceneObject? Find(string name)
    {
        SceneObject? found = null;
        foreach (var scene in Scenes.All) Search(scene.Root);
        return found;

        void Search(SceneObject at)
        {
            if (at.Name == name) found = at;
            foreach (var child in at.Children)
                if (child.IsActive) Search(child);
        }
    }

    public bool Sees(string name) => Find(name) is not null;

    /// <summary>Presses and releases the middle of a named object, as a player would.</summary>
    public void Tap(string name) => Tap(PlaceOf(Find(name) ?? throw new InvalidOperationException($"\"{name}\" is not on the screen")));

    public void Tap(Vector2 pixel)
    {
        Press(pixel);
        Run(0.1f);
        Release(pixel);
        Run(0.1f);
    }

    public void Press(Vector2 pixel)
    {
        stage.Handle(new InputEvent(InputKind.PointerDown) { Position = pixel });
        stage.Step();
    }

    /// <summary>Moves the finger that is down.</summary>
    public void Move(Vector2 pixel)
    {
        stage.Handle(new InputEvent(InputKind.PointerMove) { Position = pixel });
        stage.Step();
    }

    public void Release(Vector2 pixel)
    {
        stage.Handle(new InputEvent(InputKind.PointerUp) { Position = pixel });
        stage.Step();
    }

    public void Swipe(Vector2 from, Vector2 to, float seconds = 0.15f)
    {
        Press(from);
        var steps = Math.Max(1, (int)(seconds * 60));
        for (var i = 1; i <= steps; i++) Move(Vector2.Lerp(from, to, (float)i / steps));
        Release(to);
    }

    public void Type(string text)
    {
        stage.Handle(new InputEvent(InputKind.Text) { Text = text });
        stage.Step();
    }

    public void PressKey(Key key)
    {
        stage.Handle(new InputEvent(InputKind.KeyDown) { Key = key });
        stage.Step();
    }

    /// <summary>Where an object's middle is in the picture, in pixels.</summary>
    public Vector2 PlaceOf(SceneObject obj)
    {
        Screen.Size = new Vector2(width, height);
        var middle = obj.Rect is { } rect ? obj.ToWorld((rect.Min + rect.Max) / 2) : obj.Position;
        return CameraOf(obj).ToScreen(middle);
    }

    /// <summary>Draws the present state, as a window without a graphics card does.</summary>
    public SKBitmap Picture()
    {
        var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Bgra8888, SKAlphaType.Premul));
        using var surface = SKSurface.Create(bitmap.Info, bitmap.GetPixels(), bitmap.RowBytes);
        using var strips = new Strips(surface);
        strips.Draw(stage, width, height);
        return bitmap;
    }

    /// <summary>Lists what the present picture is made of, lowest first.</summary>
    public void Look(List<Seen> into)
    {
        into.Clear();
        Screen.Size = new Vector2(width, height);
        Camera.CollectSeen(cameras);
        foreach (var camera in cameras) camera.List.Describe(camera, into);
    }

    public void SavePicture(string file)
    {
        using var picture = Picture();
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(file))!);
        using var stream = File.Create(file);
        picture.Encode(stream, SKEncodedImageFormat.Png, 100);
    }

    /// <summary>The topmost camera that shows an object.</summary>
    public Camera CameraOf(SceneObject obj)
    {
        Camera.CollectShown(cameras);
        for (var i = cameras.Count - 1; i >= 0; i--)
            if (obj.IsWithin(cameras[i].View ?? cameras[i].Object.Scene.Root)) return cameras[i];
        throw new InvalidOperationException($"no camera shows \"{obj.Name}\"");
    }
}
