namespace Game;

/// <summary>Hears what statistics would want to know. Nothing is counted or sent.</summary>
public sealed class EventService : Singleton<EventService>
{
    public void SpendVirtualCurrency(string eventName, int value) { }

    public void EarnVirtualCurrency(string eventName, int value) { }

    public void PurchaseEvent(PurchaseEventState state, string purchaseType, decimal amount) { }

    public void UpLevelEvent(int level, EventLevelState state, int move)
    {
        if (Progress.CheckIsMapEventGame()) RoleGameEvent(RoleEventType.Game, $"{Progress.MapEventGameID}_{state}");
    }

    public void RoleGameEvent(RoleEventType type, string state) => EngineLog.Info($"RoleGame_{type}_{state}");
}
