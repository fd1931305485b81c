namespace Game;

/// <summary>What tools/gallery shows of townspeople who would like a word.</summary>
internal static class TalksStates
{
    [State(Level = 20)] public static void Stranger() => Offer(11040);
    [State(Level = 20)] public static void Request() => Offer(12020);

    [State(Level = 20)]
    public static void Asked()
    {
        Offer(12040);
        BtnRoleEvent.Instance!.OnClickRoleEvent();
    }

    private static void Offer(int talk) => BtnRoleEvent.Instance!.InitData(RoleEventsRow.Get($"{talk}"));
}
