using static Game.CellForm;

namespace Game;

/// <summary>The prizes of the team battle.</summary>
public sealed class DataTeamBattleAward : ConfigTable<DataTeamBattleAward, TeamBattleAwardKey, TeamBattleAwardType>;

public enum TeamBattleAwardKey { B_1, B_2, B_3, B_4, B_5, T_1, T_2, T_3 }

public enum TeamBattleAwardType
{
    ID,
    /// <summary>1: for the place of the team. Otherwise for the place within the team.</summary>
    [Cell(Whole)] Type,
    Sort,
    [Cell(Rewards)] Reward
}
