/*
 * Makes one film for each of four moods, with Poppy's template enlarged before a plain background
 * and her animation started by Open.
 */
namespace Gallery;

/// <summary>The moods of Poppy beside the board, large, seven pictures a second.</summary>
internal static class PoppyFilms
{
    private const float Scale = 3.6f, Step = 0.14f;

    /// <summary>
    /// Index 0 is drawn 0.14 seconds after the mood starts, index 23 at 24 * 0.14 = 3.36 seconds.
    /// </summary>
    public static IEnumerable<Picture> All() =>
        new[] { GameRoleAni.AniRoleIdle, GameRoleAni.AniRoleSatisfied, GameRoleAni.AniRoleUnhappy, GameRoleAni.AniRoleSad }
            .Select(static mood => new Picture($"poppy/{mood}", data => Open(data, mood),
                [.. Enumerable.Range(0, 24).Select(static index => Moment.After(Step, $"-{index:D2}"))]) { Size = (540, 960) });

    private static Stage Open(string data, string mood)
    {
        var stage = Pictures.Alone("Scenes/Game/Poppy", data);
        var poppy = Camera.Main!.Object.Scene.Root.GetInChildren<Animator>()!;
        poppy.Object.LocalScale = new Vector2(Scale);
        poppy.Object.Rect!.AnchoredPosition = new Vector2(0, -400);
        poppy.Play(mood);
        return stage;
    }
}
