using System.Security.Cryptography;
using System.Text;
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace LocalServer;

/// <summary>Answers the calls of the players, one at a time. What an answer tells is on the disk before it is sent.</summary>
internal sealed class GameServer : IDisposable
{
    private readonly Store store;
    private readonly TimeProvider clock;
    private readonly Dictionary<string, Function> functions = [];
    private readonly TeamChat chat;
    private readonly TaskCompletionSource damaged = new(TaskCreationOptions.RunContinuationsAsynchronously);

    /// <param name="clock">The game follows it.</param>
    public GameServer(Store store, TimeProvider? clock = null)
    {
        (this.store, this.clock) = (store, clock ?? TimeProvider.System);
        var register = new TeamRegister(store);
        var profiles = new Profiles(store, register);
        var teams = new Teams(register, profiles);
        var lives = new GivenLives(store);
        chat = new TeamChat(store, register, teams, profiles, lives, Listeners);
        IFeature[] features =
        [
            new Configuration(),
            profiles,
            new Rankings(profiles, teams),
            new Statistics(store),
            lives,
            new TeamOffice(register, teams, chat, profiles),
            chat,
            new ContestOffice(store, profiles, register, teams),
        ];
        foreach (var feature in features) feature.AddTo(functions);
    }

    public Listeners Listeners { get; } = new();

    /// <summary>Fails when a call has met damage in the store, which only the next start can put aside.</summary>
    public Task Damaged => damaged.Task;

    /// <summary>Lets the time go by in the teams of all who listen.</summary>
    public void LiveOn()
    {
        lock (store)
        {
            try
            {
                using var changes = store.Begin();
                foreach (var player in Listeners.Players) chat.LiveOn(player, clock.GetUtcNow());
                changes.Commit();
                Listeners.Send();
            }
            finally
            {
                Listeners.Forget();
            }
        }
    }

    /// <summary>The answer in its envelope.</summary>
    public JsonObject Answer(string function, JsonObject message, string chatAddress = "")
    {
        lock (store)
        {
            try
            {
                using var changes = store.Begin();
                if (LetIn(message) is not { } player) return new JsonObject { ["code"] = 2001, ["data"] = new JsonObject() };
                if (!functions.TryGetValue(function, out var answer)) throw new RefusalException(Refusal.UnknownFunction);
                var data = answer(new Call(player, message, clock.GetUtcNow(), chatAddress));
                changes.Commit();
                Listeners.Send();
                return new JsonObject { ["code"] = 0, ["data"] = data };
            }
            catch (RefusalException refusal)
            {
                return new JsonObject { ["code"] = 1001, ["data"] = new JsonObject { ["errorCode"] = (int)refusal.Reason } };
            }
            catch (SqliteException error) when (Store.IsDamage(error))
            {
                damaged.TrySetException(error);
                throw;
            }
            finally
            {
                Listeners.Forget();
            }
        }
    }

    public void Dispose()
    {
        lock (store) store.Dispose();
    }

    /// <summary>Tells who calls by the token alone. An account begins with its first call, and from then on only its token opens it.</summary>
    private string? LetIn(JsonObject message)
    {
        if (message.Text("Token") is not { Length: > 0 } token) return null;
        message.Remove("Token");
        var proof = SHA256.HashData(Encoding.UTF8.GetBytes(token));
        if (store.FindPlayer(proof) is { } player) return PlayerId.IsProper(player) ? player : null;
        return message.Text("UID") is { } name && PlayerId.IsProper(name) && store.TryAddPlayer(name, proof) ? name : null;
    }
}
