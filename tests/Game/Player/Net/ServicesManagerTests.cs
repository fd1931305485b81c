/*
 * Sends calls through ServicesManager to a FakeServer and checks what reaches the caller, the log
 * and the state of the connection. Call gathers the answers in a list, so that a missing answer
 * shows as well as a second one. Answers need a step of the game, which is why a Robot.Run stands
 * between a call and its check. The tests of the configuration let the first answer be unusable
 * and then wait until the game has asked again by itself.
 */
using System.Text.Json.Nodes;

namespace Game.Tests;

public sealed class ServicesManagerTests : GameTest
{
    /// <summary>
    /// FakeServer has no answer to this function of its own, so a call stays open until a test
    /// gives one.
    /// </summary>
    private const string Function = "team/create";

    private readonly FakeServer server = new();
    private readonly List<(FunctionCode, string?)> answers = [];

    /// <summary>
    /// Each row holds the raw reply, the code and the data that the caller must get, and whether
    /// the log must tell of it. A refusal with code 1001 is passed on with its data and isn't
    /// logged, while replies that can't be read come as a failure without data.
    /// </summary>
    public static TheoryData<string?, FunctionCode, string?, bool> Replies => new()
    {
        { """{"code":0,"data":{"a":1}}""", FunctionCode.Complete, """{"a":1}""", false },
        { """{"code":"0","data":null}""", FunctionCode.Complete, null, false },
        { FakeServer.Encipher("""{"code":0,"data":[7]}"""), FunctionCode.Complete, "[7]", false },
        { """{"code":1001,"data":{"errorCode":3}}""", FunctionCode.Failure, """{"errorCode":3}""", false },
        { """{"code":2001,"data":{}}""", FunctionCode.AuthFailure, null, true },
        { """{"code":3000,"data":{}}""", FunctionCode.Failure, null, true },
        { """{"code":"nonsense","data":{}}""", FunctionCode.Failure, null, true },
        { """{"code":0}""", FunctionCode.Failure, null, true },
        { "[1, 2]", FunctionCode.Failure, null, true },
        { "<html>", FunctionCode.Failure, null, true },
        { "", FunctionCode.Failure, null, true },
        { """{"encryptedData":"00112233445566778899aabbccddeeff"}""", FunctionCode.Failure, null, true },
        { """{"encryptedData":"abc"}""", FunctionCode.Failure, null, true },
        { null, FunctionCode.Failure, null, true },
    };

    [Theory]
    [MemberData(nameof(Replies))]
    public void WhateverComesBackIsAnsweredOnce(string? reply, FunctionCode code, string? data, bool isTold)
    {
        Start(server);
        Robot.Run(0.1f);
        server.Answers[Function] = _ => reply;
        Call();
        Assert.Empty(answers);
        Robot.Run(0.1f);
        Assert.Equal([(code, data)], answers);
        Assert.Equal(isTold ? 1 : 0, TakeTrouble().Length);

        Call();
        Robot.Run(0.1f);
        Assert.Equal(2, answers.Count);
        // The log tells it again when the function has worked in between.
        Assert.Empty(TakeTrouble());
        // A success comes in between and then the same reply again, so a bad reply is logged once
        // more and a good one still not at all.
        foreach (var next in new[] { FakeServer.Complete, reply })
        {
            server.Answers[Function] = _ => next;
            Call();
            Robot.Run(0.1f);
        }
        Assert.Equal(isTold ? 1 : 0, TakeTrouble().Length);
    }

    [Fact]
    public void OneFunctionIsCalledOnceAtATime()
    {
        Start(server);
        Robot.Run(0.1f);
        Call();
        Call();
        // The second call is refused at once, while the first is still open. The server never
        // answers that one, so a second later there is still one answer and one call.
        Assert.Equal([(FunctionCode.Failure, null)], answers);
        Robot.Run(1);
        Assert.Equal((1, 1), (answers.Count, server.CountCalls(Function)));
    }

    [Fact]
    public void TheTokenTravelsButIsNeverWrittenDown()
    {
        List<string> log = [];
        Start(server);
        EngineLog.Written += (_, text, _) => log.Add(text);
        server.Answers[Function] = _ => null;
        Robot.Run(0.1f);
        Call();
        Robot.Run(0.1f);
        var token = (string)server.Calls[^1].Message["Token"]!;
        Assert.Equal(64, token.Length);
        Assert.All(TakeTrouble().Concat(log), text => Assert.DoesNotContain(token, text));
    }

    [Theory]
    [InlineData("\"soon\"")]
    [InlineData("1e300")]
    [InlineData("-1e300")]
    [InlineData("0")]
    [InlineData("\"NaN\"")]
    public void AConfigurationIsTakenWholeOrNotAtAll(string time)
    {
        // The replacement below puts the bad time before the digits of the good one: with 0 the
        // text becomes "timeStamp":0,"was":1798999200000, which is still valid JSON. The added
        // ad_pos shows whether anything of a refused configuration was taken over.
        var good = server.Answers["getGameConfig"]([])!.Replace("\"data\":{", "\"data\":{\"ad_pos\":{\"moveConfig\":\"ALL,1\"},");
        server.Answers["getGameConfig"] = _ => good.Replace("\"timeStamp\":1", $"\"timeStamp\":{time},\"was\":1");
        Start(server);
        Robot.Run(0.1f);
        Assert.Equal(("", NetWorkState.ConnectionLost), (AdsService.AdPosConfig.Value, ServicesManager.Instance!.NetWorkState));
        Assert.Single(TakeTrouble());

        server.Answers["getGameConfig"] = _ => good;
        Robot.Run(3);
        Assert.Equal(("""{"moveConfig":"ALL,1"}""", NetWorkState.Connection), (AdsService.AdPosConfig.Value, ServicesManager.Instance!.NetWorkState));
    }

    [Fact]
    public void TheServersTimeIsNotTakenFromAnAnswerThatTheComputerHasSleptOver()
    {
        var told = server.Answers["getGameConfig"];
        server.Answers["getGameConfig"] = _ =>
        {
            // The time is read before the clock jumps, so the first answer is nine hours old when
            // it arrives. Only the first call jumps, since the server has already counted the call
            // when it answers; a later answer carries the right time.
            var now = server.Now.ToUnixTimeMilliseconds();
            if (server.CountCalls("getGameConfig") == 1) server.Travelled += TimeSpan.FromHours(9);
            return told([])!.Replace("\"timeStamp\":1", $"\"timeStamp\":{now},\"was\":1");
        };
        Start(server);
        Robot.Run(3);
        Assert.Equal(NetWorkState.Connection, ServicesManager.Instance!.NetWorkState);
        Assert.Equal(server.Now.UtcDateTime, TimeServices.Instance.GetCurrDateTime(), TimeSpan.FromSeconds(1));
    }

    /// <summary>
    /// The data is kept as text, because JSON nodes in a tuple would be compared by reference.
    /// </summary>
    private void Call() => ServicesManager.Instance!.ReqServerData(Function, [], (code, data) => answers.Add((code, data?.ToJsonString())));
}
