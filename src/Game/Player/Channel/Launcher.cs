namespace Game;

/// <summary>Takes in what the platform around the game has to say. Its words may hold the player's token, so that logs only tell of them.</summary>
public static class Launcher
{
    public static void ReceiveSelfSDKMessage(string message) => EngineLog.Info($"接收己方SDK信息：{message.Length}");

    public static void ReceiveConnectSDKMessage(string message)
    {
        EngineLog.Info($"接收对接SDK信息：{message.Length}");
        Channel.Current.Receive(message);
    }
}
