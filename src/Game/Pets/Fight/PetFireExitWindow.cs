namespace Game;

/// <summary>Asks before a raid or the sight of a fight is given up. What lies behind goes on.</summary>
public sealed class PetFireExitWindow : QuestionWindow
{
    public Text TitleTxt = null!, TxtHint = null!, TxtYes = null!, TxtNo = null!;

    public void InitData(string title, string hint, string yes, string no, Action callBack)
    {
        Ask(callBack);
        (TitleTxt.Key, TxtHint.Key, TxtYes.Key, TxtNo.Key) = (title, hint, yes, no);
    }

    public void OnClickEnterBtn() => OnClickYesBtn();
}
