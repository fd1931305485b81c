namespace Game;

/// <summary>A box of bottles. Each shows the colour that breaks it.</summary>
public class BottlesAni : ItemAniBase
{
    public List<SpriteRenderer> Bottles = null!;

    /// <param name="colours">None where a bottle is broken.</param>
    public virtual void Show(IReadOnlyList<MatchType> colours)
    {
        for (var i = 0; i < Bottles.Count; i++)
        {
            Bottles[i].Object.SetActive(colours[i] != MatchType.None);
            if (colours[i] != MatchType.None) Bottles[i].Sprite = Pictures!.Find($"{colours[i]}");
        }
    }
}
