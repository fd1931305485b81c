namespace Game;

/// <summary>When in every week an event of the server runs, in UTC. Day 1 is Monday.</summary>
public sealed record ActivitiesTimeObj(int startDay, int endDay, int startHour, int endHour, int startMin, int endMin, int index);
