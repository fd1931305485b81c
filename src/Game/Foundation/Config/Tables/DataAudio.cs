/*
 * Ties each sound that code can ask for by name to the text from which it is played. Callers pass
 * a member of AudioKey instead of a path, as DataManage.PayByCoin does with UI_coin_spend once the
 * coins are taken, so a misspelt name does not compile. Both enums are type arguments of the
 * table: AudioKey stands for its rows and AudioType for its columns.
 */
namespace Game;

/// <summary>The sounds of the game.</summary>
public sealed class DataAudio : ConfigTable<DataAudio, AudioKey, AudioType>;

/// <summary>
/// No member has an explicit number, so they count up from 0 in the order written: UI_goal_complete
/// is 0, UI_match_item_collect is 1. A name put in between shifts the value of those after it. As 0
/// is also the default of an enum, an AudioKey that was never set means UI_goal_complete, not
/// silence.
/// </summary>
public enum AudioKey
{
    UI_goal_complete, UI_match_item_collect, UI_level_completed, UI_coin_collect, UI_ego_enter, UI_level_failed, UI_out_of_moves_enter,
    UI_out_of_moves_exit, UI_star_collect, UI_well_done_star_hit, UI_chest_jump, UI_chest_open, UI_coin_spend, UI_progress_bar_fill,
    UI_reward_prop_show, UI_reward_prop_get, UI_task_collect_add, UI_task_collect_get, UI_tool_tip_open, UI_area_star, UI_area_star_use,
    UI_area_clean, UI_area_unlock, UI_area_complete, UI_offer_locked, Map_build_house1, Map_build_house2, Map_build_goods1,
    Map_build_goods2, Map_plant1, Map_plant2, Map_plant3, Map_plant4, Map_brid, Map_fx_clean, Map_clean, EventGameWin, EventGameFail,
    EventGameMoveRight, EventGameMoveWrong, EventGameFishOut, Item_Swipe, Wrong_Move, Impossible_Move, Match_Explode, Fall_Cross,
    Lightball_Creation, Lightball_Start, Lightball_Ray1, Lightball_Ray2, Lightball_Ray3, Lightball_Lightball_Combo, Lightball_Explode,
    Rocket_Explode, Rocket_Creation, TNT_Explode, TNT_Creation, TNT_combo, Plane_Creation, Plane_Take_Off, Plane_Fly, Plane_Hit,
    Plane_TNT_Combo, Box_Break, Box_Layer_Break, Safe_Container, Safe_Door, Safe_Handle, Grass_Clear, Grass_Clear2, Soda_break,
    Soda_break2, Soda_container_break, Barrel_break1, Barrel_break2, Rocket_TNT_Combo, Fridge_plate_1, Fridge_plate_2, Fridge_plate_3,
    Fridge_door_break, Bulb_break_1, Fridge_container_break, Owl_crack, Owl_break, Egg_break, Bush_container_break, Bush_grass_clear,
    Bush_grass_clear2, Bush_grass_spread, Game_level_enter_board, Remaining_move_throw, Remaining_item_land_1, Remaining_item_land_2,
    Coin_appear, Booster_hammer, Booster_arrow, Booster_cannon, Booster_jester, Honey_clear, Toas_exit, Toas_close, Chain_break1,
    /// <summary>
    /// Numbered series do not all begin at 1: Chain_wrong starts at 2, and Grass_Clear stands
    /// without a number before Grass_Clear2.
    /// </summary>
    Chain_break2, Chain_wrong2, Chain_wrong3, Wood_crusher_loop, Wood_crusher_loop_end, Wood_crusher_explode, Bird_collect1,
    Bird_collect2, MagicHatThrow, MagicHatClose, MagicHatLand, MagicHatHit, TimeBombShake, TimeBombBlip, TimeBombExplode, PigBreak,
    FlowerOpen, FlowerBreak, FlowerClear, StoneGem, StoneBreak, ShellOpen1, ShellOpen2, ShellBreak, BirdnestWall, BirdnestEgg,
    BirdnestThrow, BirdnestBreak, IceCakeCollect, IceCakeBreak, ColorLight_Box_Break, ColorLight_Break, Bomb_break, Bomb_state,
    JumpOwl_up, JumpOwl_Collect, Drill_activate, Drill_fill, Drill_rotation1, Drill_rotation2, Candycan_breaking, Candycan_collect,
    Lamp_collect, Lamp_up, Common_click, Common_tap_1, Common_tap_2, Gashapon_opening, Gashapon_closing, Gashapon_breaking1,
    Gashapon_breaking2, Pot_level, Pot_throw, Pot_close, Pump_level, Pump_land, Monster_hit_normal, Monster_hit_skill, Pets_Fallen,
    Pets_Hatch, Pets_Attack, Pets_Merge, Slot_Unlocked, PK_Burn, PK_Win, PK_Fail, Pets_Fight_BGM, Order_Truck, Farm_Plant,
    /// <summary>
    /// The numbers 200 to 203 are also those of Building_200 to Building_203 in BuildingListsKey.
    /// </summary>
    Farm_Building, Farm_Finish, Farm_Harvest, Farm_Recycle, Animal_Building_200, Animal_Building_201, Animal_Building_202,
    Animal_Building_203, Curtain_dinglingling, Egg_break_1, Egg_break_2, Speaker_break, Speaker_Note1, Speaker_Note2, Speaker_Note3,
    Speaker_Note4, Gem_break, Gem_Rotate, Cannon_Close, Cannon_Fire, Cannon_Fire_land, Cannon_hit_1, Cannon_hit_2, Chain_hit, Chain_Stop
}

/// <summary>
/// Neither column has a Cell attribute, so no number or enum form is declared for its text.
/// </summary>
public enum AudioType
{
    key,
    /// <summary>What the sound player takes: the path of the sound.</summary>
    ResName
}
