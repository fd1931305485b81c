namespace Economy;

/// <summary>Whence it comes and where it goes, in the order of the report.</summary>
internal enum Source
{
    Levels, Tutorial, Tasks, Orders, Visitors, Surplus, PetSales, TownPass, GoldCup, BoatRace, AirshipRace, TeamBattle, Weekly, Treasures, Champion, Store,
    Town, Buildings, Animals, Seeds, Warehouse, Baskets, Hatchery, MoreMoves, Lives, Hurry, Helpers
}
