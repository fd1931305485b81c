namespace LocalServer;

/// <summary>A clock that somebody has set forward or back.</summary>
internal sealed class SetClock(TimeSpan ahead) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => base.GetUtcNow() + ahead;
}
