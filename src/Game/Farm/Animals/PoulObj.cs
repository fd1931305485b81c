namespace Game;

/// <summary>An animal in its pen, written as "0:1735689600".</summary>
/// <param name="index">How many were there before it.</param>
/// <param name="feedTS">When it was fed, in seconds since 1970. 0 before its first meal, -1 when what it gave has been collected.</param>
public sealed class PoulObj(int index, long feedTS)
{
    public int Index => index;

    public long FeedTS { get; set; } = feedTS;

    public bool IsHungry => FeedTS <= 0;

    public override string ToString() => $"{index}:{FeedTS}";
}
