namespace Game;

/// <summary>A house out of which hamsters look.</summary>
public sealed class HamsterAni : ItemAniBase
{
    /// <summary>The last one ducks first.</summary>
    public List<Animator> Hamsters = null!;

    private int shown;

    public void Show(int count)
    {
        shown = count;
        for (var i = 0; i < Hamsters.Count; i++) Hamsters[i].Play(i < count ? "Create" : "Hidden");
    }

    public void ChangeTo(int count)
    {
        while (shown > count) Hamsters[--shown].Play("Fall");
        while (shown < count) Hamsters[shown++].Play("Stand");
    }
}
