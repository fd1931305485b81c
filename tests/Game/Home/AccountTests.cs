/*
 * Drives the login and registration windows as a player would, by tapping, typing and pressing
 * keys, and checks the outcome in the windows, the clipboard and the saved files. Half a second is
 * run after a step that opens or closes a window, so that it is ready for the next. The last test
 * covers the question whether the player likes the game, across two starts on the same saved data.
 */
namespace Game.Tests;

/// <summary>The windows that ask for a name and a password.</summary>
public sealed class AccountTests : GameTest
{
    private const string Password = "correct horse";

    /// <summary>
    /// The first three rows each fail one check later than the row before. A null complaint stands
    /// for success: the callback has run and no tip is open.
    /// </summary>
    [Theory]
    [InlineData("", "", "", "txt_Login_username_desc")]
    [InlineData("Ann", Password, "", "txt_Login_pw_desc")]
    [InlineData("Ann", Password, "battery", "txt_register_error_pw")]
    [InlineData("Ann", Password, Password, null)]
    public void RegisteringAsksForWhatIsMissing(string name, string password, string again, string? complaint)
    {
        var isDone = false;
        UIManager.OpenUIWindow<LoginWindow>()!.InitData(() => isDone = true);
        Robot.Run(0.5f);
        Robot.Tap("btnRegister");
        Robot.Run(0.5f);
        WriteIn("inputName", name);
        WriteIn("inputPW", password);
        WriteIn("inputPW2", again);
        // The earlier tap on this name opened the registration form; this one sends it.
        Robot.Tap("btnRegister");
        Robot.Run(0.5f);
        Assert.Equal((complaint is null, complaint is null ? null : Texts.Get(complaint)), (isDone, UIManager.GetUI<GameTipsWindow>()?.TextDesc.Value));
    }

    [Fact]
    public void APasswordIsNeitherShownNorCopiedNorKept()
    {
        var window = UIManager.OpenUIWindow<LoginWindow>()!;
        Robot.Run(0.5f);
        WriteIn("inputName", "Ann");
        WriteIn("inputPW", Password);
        // Selecting and copying must leave the clipboard empty, while the field shows one bullet
        // for each character.
        Robot.PressKey(Key.SelectAll);
        Robot.PressKey(Key.Copy);
        Assert.Equal(("", new string('•', Password.Length)), (Outside.Current.Clipboard, window.InputPW.Object.GetInChildren<Text>()!.Value));
        Robot.Tap("btnLogin");
        Robot.Run(0.5f);
        Assert.Equal("", window.InputPW.Value);
        // Starts again on the same folder, then searches the files there for the password as plain
        // text.
        Start();
        Assert.DoesNotContain(Directory.EnumerateFiles(DataFolder, "*", SearchOption.AllDirectories), static file => File.ReadAllText(file).Contains(Password));
    }

    [Fact]
    public void ThePlayerIsAskedOnceWhetherTheyLikeTheGame()
    {
        Progress.SelectLevel.Value = 101;
        TasksManager.IsShowTaskWindow.Value = true;
        // Both starts share the saved data, so the second one must remember that the question was
        // already asked.
        foreach (var isAsked in (bool[])[true, false])
        {
            Start("Home");
            Robot.Run(2);
            Assert.Equal(isAsked, Robot.Sees("LikeTheGameWindow"));
        }
    }
}
