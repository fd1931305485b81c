namespace Game.Tests;

/// <summary>Keeps the treasures from opening by themselves, on whatever day of the week a test runs.</summary>
internal static class KnownTreasures
{
    public static void Visit()
    {
        ActivitiesEndlessTreasure.Instance.Visit();
        ActivitiesTownTreasure.Instance.Visit();
    }
}
