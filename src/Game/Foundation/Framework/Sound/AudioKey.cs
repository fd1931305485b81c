/*
 * Names the sounds that AudioPlayManager can play from the sound table. Its NameOf turns a member
 * into text, looks up the AudioRow under that text and plays the resource that the row names in
 * ResName. A member therefore needs a row with the same name, and renaming one means renaming the
 * other.
 */
namespace Game;

/// <summary>The sounds that code asks for by name.</summary>
public enum AudioKey
{
    /// <summary>
    /// The numbers follow the order, from 0 here to 23 for Match_Explode, so a member put in
    /// between shifts those after it. The lookup goes by name and doesn't notice.
    /// </summary>
    UI_goal_complete, UI_match_item_collect, UI_level_completed, UI_coin_collect, UI_ego_enter, UI_level_failed, UI_out_of_moves_enter,
    UI_out_of_moves_exit, UI_star_collect, UI_well_done_star_hit, UI_chest_jump, UI_chest_open, UI_coin_spend, UI_progress_bar_fill,
    UI_reward_prop_show, UI_reward_prop_get, UI_task_collect_add, UI_task_collect_get, UI_tool_tip_open, UI_offer_locked, Item_Swipe, Wrong_Move, Impossible_Move,
    Match_Explode, Fall_Cross, Lightball_Creation, Lightball_Start, Lightball_Ray1, Lightball_Ray2, Lightball_Lightball_Combo,
    Lightball_Explode, Rocket_Explode, Rocket_Creation, TNT_Explode, TNT_Creation, TNT_combo, Plane_Creation, Plane_Take_Off,
    Plane_Fly, Plane_Hit, Plane_TNT_Combo, Box_Break, Box_Layer_Break, Grass_Clear, Grass_Clear2, Barrel_break1, Barrel_break2,
    /// <summary>
    /// A digit at the end belongs to the name. Chain_wrong2 has no Chain_wrong1 before it, so names
    /// can't be built by counting from 1.
    /// </summary>
    Chain_break1, Chain_break2, Chain_wrong2, Chain_wrong3, Honey_clear, IceCakeCollect, Curtain_dinglingling,
    MagicHatHit, MagicHatThrow, MagicHatLand, MagicHatClose, Pot_level, Pot_throw, Pot_close, Pump_land, Cannon_hit_1, Cannon_hit_2, Cannon_Fire, Cannon_Close,
    FlowerOpen, FlowerBreak, FlowerClear, Toas_exit, Toas_close, Bird_collect1, Bird_collect2, JumpOwl_up, JumpOwl_Collect, BirdnestBreak,
    ColorLight_Break, ColorLight_Box_Break, Drill_fill, Drill_rotation1, Drill_rotation2,
    Rocket_TNT_Combo, Owl_crack, Owl_break, Egg_break, Bush_grass_spread, Game_level_enter_board, Remaining_move_throw,
    Remaining_item_land_1, Coin_appear, Booster_hammer, Booster_arrow, Booster_cannon, Booster_jester, ShellOpen1, ShellOpen2,
    ShellBreak, BirdnestThrow, Lamp_collect, Lamp_up, Common_tap_1, Common_tap_2, Pump_level, Monster_hit_normal, Monster_hit_skill,
    Monster_death,
    Bush_grass_clear, Bush_grass_clear2, Bush_container_break, Safe_Handle, Safe_Door, Safe_Container, Soda_break, Soda_break2,
    Soda_container_break, Hamster_duck, Hamster_up, Hamster_leave, BirdnestWall, BirdnestEgg, TimeBombShake, TimeBombBlip, TimeBombExplode,
    /// <summary>
    /// The name doesn't make a sound repeat; PlaySFX2DInLoop does, until the Sound it returns is
    /// stopped.
    /// </summary>
    Fridge_plate_1, Fridge_plate_2, Fridge_plate_3, Fridge_door_break, Fridge_container_break, Wood_crusher_loop, Wood_crusher_loop_end,
    Wood_crusher_explode, Chain_hit, Chain_Stop, Bomb_state, Bomb_break, Bulb_break_1,
    /// <summary>
    /// PlayNote adds its number to the row's ResName, not to the member's name, so Speaker_Note1
    /// with number 2 doesn't lead to the row of Speaker_Note2.
    /// </summary>
    Egg_break_1, Egg_break_2, PigBreak, Speaker_Note1, Speaker_Note2, Speaker_Note3, Speaker_Note4, Gem_Rotate, Gashapon_breaking2,
    UFO_beam, SkillPack_unwrap, SkillPack_open, ToyDuck_pop, ToyDuck_quack, Streak_cart, Streak_lost, Airship_climb, Airship_arrive,
    UI_area_star, UI_area_star_use, UI_area_clean, UI_area_unlock, UI_area_complete, Map_fx_clean, Map_brid, Farm_Building, Farm_Finish, Farm_Harvest,
    Farm_Plant, Animal_Building_200, Animal_Building_201, Animal_Building_202, Animal_Building_203, Map_critter, Map_rustle, Map_hello, Order_Truck, Pets_Attack,
    Boat_row, Boat_arrive, Pets_Hatch, Pets_Merge, Slot_Unlocked, Pets_Fallen, PK_Burn, PK_Win, PK_Fail
}
