namespace Game;

/// <summary>Lets the player choose the crest of a team.</summary>
public sealed class ChooseLogoWindow : UIWindowBase
{
    private static readonly int[] Logos = [1, 2, 3, 4, 5];

    public ChooseLogoCell LogoCell = null!;

    private Action<int> callBack = static _ => { };

    /// <param name="callBack">Gets the number of the chosen crest.</param>
    public void InitCallback(Action<int> callBack) => this.callBack = callBack;

    public override void OnOpen() => LogoCell.Fill(Logos, static (cell, logo) => cell.InitData(logo));

    public void OnClickLogo(ChooseLogoCell cell)
    {
        callBack(cell.Index);
        OnClickClose();
    }
}
