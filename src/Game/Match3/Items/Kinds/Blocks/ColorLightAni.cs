namespace Game;

/// <summary>A box of flasks that glow in one colour.</summary>
public sealed class ColorLightAni : ItemAniBase
{
    private const float FadeTime = 0.5f;

    /// <summary>Each holds a light, and above it the last one, which fades.</summary>
    public List<SceneObject> Bottles = null!;
    public List<SpriteRenderer> Lights = null!, Overs = null!;

    public void Show(MatchType colour, IEnumerable<bool> standing)
    {
        foreach (var (bottle, isStanding) in Bottles.Zip(standing)) bottle.SetActive(isStanding);
        foreach (var light in Lights) light.Sprite = SpriteOf(colour);
        foreach (var over in Overs) over.Alpha = 0;
    }

    public void ChangeColour(MatchType colour)
    {
        for (var i = 0; i < Lights.Count; i++)
        {
            Tween.Kill(Overs[i]);
            (Overs[i].Sprite, Overs[i].Alpha) = (Lights[i].Sprite, 1);
            Overs[i].FadeTo(0, FadeTime);
            Lights[i].Sprite = SpriteOf(colour);
        }
    }

    private static Sprite? SpriteOf(MatchType colour) => Sprites.Find("colorLight_" + $"{colour}".ToLowerInvariant());
}
