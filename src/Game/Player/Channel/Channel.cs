namespace Game;

/// <summary>
/// What the place where the game came from does for it: shows advertisements, counts how it is played, knows the player's friends. A desktop has
/// nobody for that, so this one has nothing to offer, and the game offers nothing of it either. Whoever has more puts it into <see cref="Current"/>.
/// </summary>
public class Channel
{
    static Channel() => Statics.OnReset(static () => Current = new Channel());

    public static Channel Current { get; set; } = new();

    /// <summary>The game has begun: time to find out whether an advertisement has brought the player, and to greet those who show some.</summary>
    public virtual void Open() { }

    /// <summary>There is an advertisement for this place now.</summary>
    public virtual bool HasAd(AdPosType place) => false;

    /// <summary>A level begins: time to fetch what may be shown after it.</summary>
    public virtual void LoadAds() { }

    /// <param name="isInterstitial">It comes between two things, and gives nothing.</param>
    /// <param name="ended">Hears whether it was seen to its end. Here only developers do: they go on as if it had been.</param>
    public virtual void ShowAd(AdPosType place, bool isInterstitial, Action<bool> ended)
    {
        if (GameEntry.IsOpenDebug) ended(true);
    }

    /// <summary>The device trembles in a way of its own.</summary>
    public virtual void Vibrate(VibrationType type) { }

    /// <summary>The device trembles once, for so many seconds.</summary>
    public virtual void Vibrate(float intensity, float sharpness, float duration) { }

    /// <summary>Something happened that statistics are made of.</summary>
    /// <param name="which">A product, a level, or what coins were spent on.</param>
    public virtual void Count(string what, string which, decimal amount) { }

    /// <summary>Hears once that somebody has become a player.</summary>
    /// <param name="message">JSON.</param>
    public virtual void Report(string message) { }

    /// <summary>Asks a social network for the player's friends.</summary>
    /// <param name="found">Hears the network's answer, JSON.</param>
    public virtual void FindFriends(Action<string> found) { }

    /// <summary>A message came from outside of the game.</summary>
    /// <param name="message">JSON with a "type" and a "msg".</param>
    public virtual void Receive(string message) { }
}
