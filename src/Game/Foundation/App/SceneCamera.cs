namespace Game;

/// <summary>Puts the camera of a scene below all others that the main camera stacks, so that windows and veils stay above it.</summary>
public sealed class SceneCamera : Component
{
    protected override void Created()
    {
        var camera = Get<Camera>()!;
        if (Camera.Main is { } main && main != camera) main.Stack.Insert(0, camera);
    }
}
