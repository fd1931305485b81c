namespace Game;

/// <summary>Hears what statistics would want to know. Nothing is counted or sent.</summary>
public sealed class EventService : Singleton<EventService>
{
    public void SpendVirtualCurrency(string eventName, int value) { }

    public void EarnVirtualCurrency(string eventName, int value) { }
}
