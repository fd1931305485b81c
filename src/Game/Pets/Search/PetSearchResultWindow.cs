namespace Game;

/// <summary>What the pets have brought home from a raid. The warehouse has it already.</summary>
public sealed class PetSearchResultWindow : UIWindowBase
{
    private const float GoodTime = 0.3f;

    public IconGood GoodCell = null!;

    public void InitData(IReadOnlyList<GoodCountObj> goods, Action? whenSeen = null)
    {
        WhenClosed(whenSeen);
        GoodCell.Fill(GoodCountObj.Sum(goods), static (icon, good) =>
        {
            icon.InitData(good);
            icon.Object.PopFrom(0, GoodTime);
        });
    }

    public void OnClickContinueBtn() => OnClickClose();
}
