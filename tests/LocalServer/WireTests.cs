/*
 * Sends requests to the local server over HTTP and checks how it refuses what it should not
 * answer. The first tests go below the protocol: they post raw or deliberately malformed bodies
 * with Caller.Post and judge only the HTTP status. The later ones use Call, which yields a result
 * code and the data, and so look at accounts, unknown functions and the stored file. Two of them
 * stop the server and start it again within one test.
 */
using System.Net;
using System.Text;
using System.Text.Json.Nodes;

namespace LocalServer.Tests;

public sealed class WireTests : ServerTest
{
    /// <summary>
    /// These bodies skip Access.EncryptData, so the refusal must come from the deciphering: nothing
    /// at all, a few bytes, and a longer text.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("short")]
    [InlineData("a body that is long enough for its two lengths")]
    public async Task WhatNobodyEncipheredIsNoCall(string body)
    {
        using var answer = await Caller.Post(Web, Access.Address + "getGameConfig", Encoding.UTF8.GetBytes(body));
        Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
    }

    [Theory]
    [InlineData("no JSON")]
    [InlineData("[]")]
    [InlineData("null")]
    [InlineData("""{"UID":"Mia","UID":"Leo"}""")]
    [InlineData("""{"UID":"Mia","Token":"Mia","Deep":{"A":1,"A":2}}""")]
    [InlineData("""{"UID":"Mia","Token":"Mia","Name":"half \ud83d"}""")]
    [InlineData("""{"UID":"Mia","Token":"Mia","Deep":[{"\ude00":1}]}""")]
    public async Task AnEncipheredTextMustBeAnObjectOfWholeSigns(string text)
    {
        using var answer = await Caller.Post(Web, Access.Address + "getGameConfig", Access.EncryptData(text));
        Assert.Equal(HttpStatusCode.BadRequest, answer.StatusCode);
    }

    [Fact]
    public async Task WebPagesAndTheCuriousGetNothing()
    {
        // StringContent is sent as text/plain, which gives 415 whatever the body says.
        using var plain = await Web.PostAsync(Access.Address + "getGameConfig", new StringContent("""{"UID":"Mia","Token":"Mia"}"""));
        using var read = await Web.GetAsync(Access.Address + "getGameConfig");
        // The leading slash drops the path of Access.Address and keeps only its host and port, so
        // this asks outside the served path.
        using var elsewhere = await Caller.Post(Web, new Uri(new Uri(Access.Address), "/getGameConfig").AbsoluteUri, []);
        Assert.Equal(
            [HttpStatusCode.UnsupportedMediaType, HttpStatusCode.MethodNotAllowed, HttpStatusCode.NotFound],
            [plain.StatusCode, read.StatusCode, elsewhere.StatusCode]);
    }

    [Fact]
    public async Task ABodyWithoutEndIsCutShort()
    {
        // The zeros are no enciphered text either, yet 413 is expected and not 400: the size has
        // to decide.
        using var answer = await Caller.Post(Web, Access.Address + "getGameConfig", new byte[600_000]);
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, answer.StatusCode);
    }

    [Fact]
    public async Task AnAccountOpensOnlyToItsToken()
    {
        Assert.Equal(0, (await Call("Mia", "getGameConfig")).Code);
        Assert.Equal(2001, (await Call("Mia", "getGameConfig", new() { ["Token"] = "guessed" })).Code);
        Assert.Equal(2001, (await Call("Leo", "getGameConfig", new() { ["Token"] = null })).Code);
        // Both answers are asked for again, so that neither the right token nor the refusal of a
        // wrong one may depend on the server's memory.
        await Restart();
        Assert.Equal(0, (await Call("Mia", "getGameConfig")).Code);
        Assert.Equal(2001, (await Call("Mia", "getGameConfig", new() { ["Token"] = "guessed" })).Code);
    }

    [Fact]
    public async Task UnknownFunctionsAreRefused()
    {
        var (code, data) = await Call("Mia", "activities/nothing");
        Assert.Equal((1001, 1), (code, (int)data["errorCode"]!));
    }

    [Fact]
    public async Task ADamagedStoreIsPutAsideAndBeginsAnew()
    {
        await Call("Mia", "users/getUserInfo", new() { ["Level"] = 5 });
        // The server has to be down before its file is overwritten; InitializeAsync then starts it
        // on the same folder.
        await DisposeServer();
        File.WriteAllText(Path.Combine(Folder.FullName, "server.db"), new string('x', 5000));
        await InitializeAsync();
        Assert.Equal(7, (int)(await Call("Mia", "users/getUserInfo", new() { ["Level"] = 7 })).Data["Level"]!);
        // The unreadable file must be kept under a new name, and just once.
        Assert.Single(Folder.EnumerateFiles("server.db.damaged-*"));
    }
}
