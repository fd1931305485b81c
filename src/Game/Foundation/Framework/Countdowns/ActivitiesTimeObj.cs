namespace Game;

/// <summary>When in every week an event of the server runs, in UTC. Day 1 is Monday.</summary>
public sealed record ActivitiesTimeObj(int StartDay, int EndDay, int StartHour, int EndHour, int StartMin, int EndMin, int Index);
