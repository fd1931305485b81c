namespace Game.Tests;

/// <summary>What must be true of every step that Poppy explains, at home and in a level.</summary>
internal static class LessonSight
{
    /// <summary>Watches a whole gesture in the shortest window and in the tallest: hand, bubble and skip button stay inside.</summary>
    public static void AssertLessonIsInSight(this Stage stage, string step)
    {
        foreach (var robot in (Robot[])[new(stage, 1080, 1920), new(stage, 1080, 2400)])
        {
            robot.Run(0.5f);
            for (var look = 0; look < 17; look++)
            {
                foreach (var name in (string[])["tutorialTextParent", "btnSkip", "hand"])
                    if (robot.Find("tutorialMask")!.Parent!.FindDeep(name) is { IsActive: true } thing) AssertInWindow(thing, robot.CameraOf(thing), step);
                robot.Run(0.1f);
            }
        }
    }

    private static void AssertInWindow(SceneObject thing, Camera camera, string step)
    {
        foreach (var corner in (Vector2[])[thing.Rect!.Min, thing.Rect.Max])
        {
            var pixel = camera.ToScreen(thing.ToWorld(corner));
            Assert.True(pixel == Vector2.Clamp(pixel, Vector2.Zero, Screen.Size), $"{step}: {thing.Name} reaches to {pixel} in a window of {Screen.Size}");
        }
    }
}
