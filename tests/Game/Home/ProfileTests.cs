/*
 * Checks the player's name and portrait, how other players are shown, and where letters to the
 * makers go. Tests that need answers or a record of what was saved call ComeHome, which starts the
 * game with the fake server; those for others replace its answer to Get before opening the
 * profile. The rest work on Profile, UserInfo or a window directly.
 */
namespace Game.Tests;

/// <summary>Who the player is, to themselves and to others.</summary>
public sealed class ProfileTests : GameTest
{
    private const string Get = "users/getUserInfo";

    private readonly FakeServer server = new();

    /// <summary>
    /// A null complaint means that the name is taken. Of "  😀 " nothing is left, which is refused
    /// like an empty name, while " Rosie 🌹 " becomes "Rosie". An empty field is accepted from
    /// someone who has a name, and keeps it.
    /// </summary>
    [Theory]
    [InlineData("", false, "txt_tips_3", null)]
    [InlineData("  😀 ", false, "txt_tips_3", null)]
    [InlineData("傻逼", true, "txt_tips_4", "Ann")]
    [InlineData("傻逼", true, "txt_tips_4", "Ann", true)]
    [InlineData(" Rosie 🌹 ", false, null, "Rosie")]
    [InlineData(" Rosie 🌹 ", false, null, "Rosie", true)]
    [InlineData("", true, null, "Ann")]
    public void OnlyAFriendlyNameIsTaken(string typed, bool hasName, string? complaint, string? name, bool byKey = false)
    {
        if (hasName) Profile.SetUserName("Ann");
        // Rows without an expected name want the present one kept, so it has to be read before
        // anything is typed.
        name ??= Profile.UserName.Value;
        var window = UIManager.OpenUIWindow<ChooseAvaterWindow>()!;
        Robot.Run(0.5f);
        WriteIn("inputField", typed);
        // Such emoji are made of surrogate pairs, and the field drops them while typing, before
        // anything is saved.
        Assert.DoesNotContain(window.InputField.Value, char.IsSurrogate);
        if (byKey) Robot.PressKey(Key.Enter);
        else Robot.Tap("btnSave");
        Robot.Run(0.3f);
        Assert.Equal(complaint is null ? null : Texts.Get(complaint), UIManager.GetUI<GameTipsWindow>()?.TextDesc.Value);
        // The window closes only with an accepted name; after a complaint it stays open for
        // another try.
        Assert.Equal((name, complaint is null), (Profile.UserName.Value, window.IsClosed));
    }

    [Fact]
    public void AChosenPortraitIsSeenEverywhereAndByOthers()
    {
        ComeHome();
        Robot.Tap("userHead");
        Robot.Run(0.5f);
        Robot.Tap("btnEdit");
        Robot.Run(0.5f);
        var window = UIManager.GetUI<ChooseAvaterWindow>()!;
        WriteIn("inputField", "Rosie");
        // Children count from 0 and portraits from 1, so the seventh child is Common_head_7 and is
        // saved as "7".
        window.OnClickAvatar(window.Avatar.Object.Parent!.Children[6].Get<AvatarToggle>()!);
        Robot.Tap("btnSave");
        Robot.Run(0.5f);
        var chosen = Sprites.Find("Common_head_7");
        Assert.Equal((chosen, chosen), (UIManager.GetUI<UserProfileWindow>()!.ImgHead.Sprite, HomeSceneHomeTab.Instance!.UserHead.ImgHead.Sprite));
        Assert.Equal(("7", "Rosie"), (server.Record["DisplayHead"]?.ToString(), server.Record["Name"]?.ToString()));
    }

    [Fact]
    public void WhoHasWonAllLevelsStandsBeforeTheFirstStage()
    {
        Progress.SetSelectLevel(Progress.MaxLevel + 1);
        var own = UserInfo.Own();
        // One level past the last has no stage of its own, so the title made from what others
        // receive must equal the one that the player sees.
        Assert.Equal(Progress.GetLevelTitle(), Progress.GetLevelTitle(own.Level, own.StageLevel));
    }

    [Fact]
    public void AnotherPlayerIsShownAsSoonAsTheServerTellsOfThem()
    {
        ComeHome();
        // Sends back the UID that was asked for. The tag in the name is there to show that names
        // of others are drawn letter by letter.
        server.Answers[Get] = static message => $$"""{"code":0,"data":{"UID":"{{message["UID"]}}","Name":"<size=300>Fern","DisplayHead":"4","Level":77,"OrdersCompleted":12} }""";
        var window = UIManager.OpenUIWindow<UserProfileWindow>()!;
        window.InitData("someone");
        Assert.True(window.LoadingView.IsActive);
        Robot.Run(0.5f);
        Assert.Equal(("<size=300>Fern", "Level 77", "12"), (window.UserName.Get<Text>()!.Value, window.TxtLevel.Value, window.Orders.TxtCount.Value));
        Assert.False(window.UserName.Get<Text>()!.Tags || window.BtnEdit.IsActive || window.IdView.IsActive);
    }

    /// <summary>
    /// No answer, a refusal, and data of the wrong kind: each must close the window that was
    /// waiting.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("""{"code":1001,"data":{"errorCode":"unknown"}}""")]
    [InlineData("""{"code":0,"data":{"Level":"many"}}""")]
    public void WhoCannotBeFoundLeavesNoWindowBehind(string? answer)
    {
        ComeHome();
        server.Answers[Get] = _ => answer;
        UIManager.OpenUIWindow<UserProfileWindow>()!.InitData("someone");
        Robot.Run(1);
        Assert.False(Robot.Sees("UserProfileWindow"));
        TakeTrouble();
    }

    [Theory]
    [InlineData("7", "7")]
    [InlineData("monster1", "monster1")]
    [InlineData("", "1")]
    public void OnlyAnUnknownPortraitIsTheFirst(string index, string shown) => Assert.Same(Sprites.Find("Common_head_" + shown), Profile.GetUserHead(index, isSelf: false));

    [Fact]
    public void LettersToTheMakersGoToTheirAddressOnly()
    {
        var outside = new Letters();
        Start("Home", outside);
        RecordManager.SaveRecord("ConfigData", "FeedbackEmail", "help@here.example?cc=all@else.example");
        UIManager.OpenUIWindow<GameSettingsWindow>()!.OnClickSupport();
        // The question mark and equals sign are escaped, so "?cc=" stays a part of the address and
        // adds no second receiver. The @ is left as it is.
        Assert.Equal("mailto:help@here.example%3Fcc%3Dall@else.example", outside.Opened);
    }

    private void ComeHome()
    {
        Progress.SelectLevel.Value = 12;
        StartScene.EnterGame.Value = true;
        Start(server);
        Robot.AwaitHome();
        Robot.Run(0.5f);
    }

    /// <summary>
    /// Keeps the address instead of opening it, so the test can read it.
    /// </summary>
    private sealed class Letters : Outside
    {
        public string Opened { get; private set; } = "";

        public override void OpenAddress(string address) => Opened = address;
    }
}
