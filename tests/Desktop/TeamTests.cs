/*
 * Plays a team's life from both sides, one player after the other in the same process: Mia founds
 * a team, writes and asks for help; Leo finds it, joins, answers and helps; then Mia comes back to
 * what he sent. Arrive opens a player's game and uploads the record, and Statics.Reset ends that
 * game before the next, so what one sees of the other has passed through the server. Answers come
 * later through callbacks, which Do and Wait turn into a fixed order of steps.
 */
using System.Diagnostics;
using Game;

namespace Desktop.Tests;

/// <summary>Two players on one server, each with a game of their own.</summary>
public sealed class TeamTests : OnlineTest
{
    private static TeamMessageService Chat => TeamMessageService.Instance!;

    /// <summary>
    /// Filtered anew at each use, so a wait on it sees messages that come in meanwhile.
    /// </summary>
    private static IEnumerable<string?> Texts => Chat.Messages.Where(static message => message.MessageType == ChatMessageType.TextMessage).Select(static message => message.MessageData);

    [Fact]
    public void TwoPlayersFindEachOtherWriteAndHelp()
    {
        Arrive("Mia");
        var coins = Wallet.Coin.Value;
        Do(done => TeamService.Instance.CreateTeam("Common_icon_team_2", "Moonlight", "Come in!", isOpen: true, 0, done));
        Assert.Equal(coins - TeamService.CreatePrice, Wallet.Coin.Value);
        // The first newcomers of the server would answer, and fill the requests.
        Do(done => TeamService.Instance.TeamUpDateInfo("LogoImg", "Come in!", isOpen: false, 0, done));
        Wait(static () => Chat.IsReady, "the chat");
        Do(done => Chat.TextMessage("Hello <b>Leo</b>", done));
        Do(done => Chat.HelpMessage(done));
        Wait(static () => Chat.Messages.Any(static message => message is { IsOwn: true, MessageType: ChatMessageType.HelpMessage }), "the request");
        Assert.False(TeamMessageService.HelpCountDown!.IsTimeUp());
        // Opened again only once the request stands in the chat, and before Leo wants to join.
        Do(done => TeamService.Instance.TeamUpDateInfo("LogoImg", "Come in!", isOpen: true, 0, done));
        Statics.Reset();

        Arrive("Leo");
        List<TeamInfo>? found = null;
        // Part of the name in small letters has to find "Moonlight", and Single below fails if
        // another team matches too.
        TeamService.Instance.SearchTeamByName("moonl", teams => found = teams);
        Wait(() => found is not null, "the search");
        Do(done => TeamService.Instance.JoinTeam(found!.Single().TeamID, done));
        Wait(static () => Chat.IsReady, "the chat");
        Assert.Contains("Hello <b>Leo</b>", Texts);
        Do(done => Chat.TextMessage("Hello Mia", done));
        Wait(static () => Texts.Contains("Hello Mia"), "the player's own message");

        // The server ends in the middle of it, and comes back.
        Process.GetProcessById(Server.Id).Kill();
        var isSent = false;
        // While the server is away a message may be refused, so the same text goes out again until
        // an answer comes without a refusal.
        for (var text = "Still there?"; !isSent;)
        {
            var refusal = "none";
            Chat.TextMessage(text, answer => refusal = answer);
            Wait(() => refusal != "none", "an answer");
            isSent = refusal is null;
        }
        Wait(static () => Texts.Contains("Still there?"), "the message after the restart");
        var ids = Chat.Messages.Select(static message => message.MessageID).ToList();
        // The ids equal their own distinct list only if no message was taken in twice, for
        // instance when the chat connects again.
        Assert.Equal(ids.Distinct(), ids);
        // Only the texts of this test are compared, as others may write in the team too. They must
        // stand in the order sent, and the repeated one just once.
        Assert.Equal(["Hello <b>Leo</b>", "Hello Mia", "Still there?"], Texts.Where(static text => text!.StartsWith("Hello ") || text.StartsWith("Still")));

        coins = Wallet.Coin.Value;
        var request = Chat.Messages.Single(static message => message is { MessageType: ChatMessageType.HelpMessage, IsOwn: false, UserName: "Mia" });
        Do(done => Assert.True(Chat.HelpUserMessage(request, done)));
        // The wait looks at the object found above, so the news must reach that very message and
        // not just a new one in the list.
        Wait(() => request.Helpers.Contains(LoginService.UserID.Value), "the news of the help");
        Assert.Equal((coins + TeamMessageService.HelpReward, 0), (Wallet.Coin.Value, Chat.CheckIsCanHelp(request)));
        Statics.Reset();

        Arrive("Mia");
        Wait(static () => TeamLives.Count > 0 && Texts.Contains("Still there?"), "what Leo sent");
        Assert.Contains(UserService.Instance!.LifeList.Values, static life => life.UserName == "Leo");
    }

    /// <summary>
    /// Brings a player to where the team can be used, and returns only when the server has the
    /// record. A player with 120 coins gets 500 more and has 620; one with 500 or more gets none,
    /// so a second arrival doesn't simply add up.
    /// </summary>
    private void Arrive(string player)
    {
        Play(player);
        if (Wallet.Coin.Value < 500) Wallet.AddCoin(500, notify: false);
        Progress.SelectLevel.Value = 60;
        Profile.SetUserName(player);
        var isSent = false;
        UserService.Instance!.UpUserInfo(null, () => isSent = true, isInit: false);
        Wait(() => isSent, "the upload");
    }

    private void Do(Action<Action<string?>> what)
    {
        // Null means success, so another value has to stand for "no answer yet".
        var refusal = "none";
        what(answer => refusal = answer);
        Wait(() => refusal != "none", "an answer");
        Assert.Null(refusal);
    }
}
