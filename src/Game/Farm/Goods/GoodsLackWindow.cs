namespace Game;

/// <summary>Shows of which goods the player has too few. Each leads to where it comes from.</summary>
public sealed class GoodsLackWindow : UIWindowBase
{
    public IconGood GoodCell = null!;

    public void InitData(IReadOnlyList<GoodCountObj> lack) => GoodCell.Fill(lack, static (icon, good) => icon.ShowNeed(good));
}
