/*
 * Checks what the player typed for a new team and hands it to TeamService. OnClickCreate tests
 * name, description and coins in turn and stops at the first problem; Create runs only when none
 * is found. While the answer is awaited, ShowLoading swaps the button for the loading sign, so no
 * second request can start from it.
 */
namespace Game;

/// <summary>Founds a team. Only one that stands is paid for.</summary>
public sealed class CreateTeamForm : Component
{
    public TeamCrest Crest = null!;
    public InputField TeamName = null!, TeamDesc = null!;
    public TeamTerms Terms = null!;
    public CoinPrice TxtPrice = null!;

    /// <summary>Takes the place of the button while the server is asked.</summary>
    public SceneObject Loading = null!, BtnCreate = null!;

    public void OnClickCreate()
    {
        var (name, description) = (TeamName.ReadClean(), TeamDesc.ReadClean());
        // An empty description passes, an empty name doesn't. Coins are compared last, so the shop
        // opens only for input that could be sent.
        if (name == "") TeamName.Refuse("txt_tips_28");
        else if (BadWordManagerZH.Instance.ContainsFilterWord(name)) TeamName.Refuse("txt_tips_25");
        else if (BadWordManagerZH.Instance.ContainsFilterWord(description)) TeamDesc.Refuse("txt_tips_25");
        else if (Wallet.Coin.Value < TeamService.CreatePrice) UIManager.OpenUIWindow<ShopWindow>();
        else Create(name, description);
    }

    protected override void Created()
    {
        TxtPrice.Set(TeamService.CreatePrice);
        TeamName.Clean = CleanName;
    }

    protected override void Shown() => ShowLoading(false);

    private static string CleanName(string typed)
    {
        typed = GameEntry.FilterEmoji(typed);
        // With English set, "Red Fox 7" comes back as "RedFox7" along with a tip; in other
        // languages what the emoji filter leaves is kept.
        if (Texts.Language != Language.English || typed.All(char.IsAsciiLetterOrDigit)) return typed;
        UIManager.ShowTipsFloat("txt_tips_27");
        return string.Concat(typed.Where(char.IsAsciiLetterOrDigit));
    }

    private void Create(string name, string description)
    {
        ShowLoading(true);
        TeamService.Instance.CreateTeam(Crest.Logo, name, description, Terms.IsOpen, Terms.CurrLevel, refusal =>
        {
            if (refusal is not null) UIManager.ShowTipsFloat(refusal);
            // The form may be gone when the answer comes. The tip shows even then, but the form's
            // objects are left alone.
            if (this.Exists()) ShowLoading(false);
        });
    }

    private void ShowLoading(bool isLoading)
    {
        Loading.SetActive(isLoading);
        BtnCreate.SetActive(!isLoading);
    }
}
