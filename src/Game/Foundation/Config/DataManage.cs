namespace Game;

/// <summary>The fixed numbers of the game, the rules that follow from them, and the one way to spend coins.</summary>
public sealed partial class DataManage : Singleton<DataManage>
{
    // The board
    public const float GridVectorSize = 1.14f;
    public const int GridCellSize = 114;
    public const float TIME_ITEM_SWAP = 0.13f;
    public const float TIME_ROCKET_GRIDE = 0.06f;
    public const float TIME_CANNON_GRIDE = 0.075f;
    public const float TIME_EXPLODE_MOVE = 0.18f;
    public const float TIME_EXPLODE_SCALE = 0.15f;
    public const float TIME_MOVE_UP = 0.3f;
    public const float TIME_LIGHTBALL_DELAY = 0.15f;
    public const float TIME_LIGHTBALL_ITEM_CLEAN = 0;
    public const float TIME_LIGHTBALL_LINE_DELAY = 0.2f;
    public const float TIME_LIGHTBALL_MAX_FIND_DELAY = 0.1f;
    public const float SPEED_LIGHTBALL_LINE = 23;
    public const float SPEED_PLANE_INIT = 0.01f;
    public const float SPEED_PLANE_ADD = 0.15f;
    public const float TIME_PLANE_READY = 0.1f;
    public const float SPEED_MOVIES_FLY = 20;

    // Prices and gifts, in coins
    public const int PRICE_ADD_LIFE = 900;
    public const int PRICE_BUY_BOOSTER = 900;
    public const int PRICE_CREATE_TEAM = 100;
    public const int HELP_REWARD_NUM = 5;

    // Times, in seconds
    public const int LIFE_COOL_TIME = 1800;
    public const int TASK_COOL_TIME = 4 * 86400;
    public const int HELP_COOL_TIME = 4 * 3600;
    public const int FARM_ROLE_REFRESH_TIME = 600;
    public const int FARM_ROLE_STAY_TIME = 86400;

    // Names under which the countdowns are kept
    public const string TIME_LIFE_NAME = "TimeLife";
    public const string TIME_HELP_NAME = "TimeHelp";
    public const string UNLIMITE_LIFE_NAME = "UnlimiteLifeTime";
    public const string UNLIMITE_ROCKET_NAME = "UnlimiteRocketTime";
    public const string UNLIMITE_TNT_NAME = "UnlimiteTntTime";
    public const string UNLIMITE_LIGHTBALL_NAME = "UnlimiteLightballTime";
    public const string FARM_ROLE_REFRESH = "FarmRoleRefresh";
    public const string PET_EGG_REFRESH = "PetEggRefresh";

    // Levels from which things are there
    public const int BoostersTutorialLevel = 7;
    public const int FARM_ROLL_SHOW_LEVEL = 8;
    public const int UNLOCK_BOOSTER1_LEVEL = 9;
    public const int UNLOCK_BOOSTER2_LEVEL = 14;
    public const int UNLOCK_BOOSTER3_LEVEL = 17;
    public const int UNLOCK_BOOSTER4_LEVEL = 19;
    public const int FARM_VIP_LEVEL = 20;
    public const int TEAM_OPEN_LEVEL = 21;
    public const int TEAM_BATTLE_LEVEL = 23;
    public const int TASK_OPEN_LEVEL = 24;
    public const int GOLD_CUP_LEVEL = 25;
    public const int BOAT_RACE_LEVEL = 28;
    public const int PETS_OPEN_LEVEL = 31;
    public const int SKIP_WIN_LEVEL = 31;
    public const int COMBO_WIN_LEVEL = 31;
    public const int ENDLESSTREASURE_PASS_LEVEL = 35;
    public const int TOWN_PASS_LEVEL = 37;
    public const int TOWN_TREASURE_LEVEL = 45;
    public const int AIRSHIP_RACE_LEVEL = 51;
    public const int WEEKLY_LEVEL = 60;
    public const int LIGHTBALL_SUPER_LEVEL = 101;
    // Beyond the last level: these wait for more levels.
    public const int FISHINGDAY_PASS_LEVEL = 3000;
    public const int ROLE_EVENT_LEVEL = 3000;

    public const int TEAM_CAPACITY = 50;
    public const int COMBO_WIN_MAX_TIMES = 5;
    public const int SUPER_LIGHTBALL_WIN_COUNT = 10;

    /// <summary>The event that leads into building; lists of visitors leave it out.</summary>
    public const int ID_GUIDE_BUILD = 10001;

    /// <summary>Where this copy of the game comes from.</summary>
    public const string CHANNEL = "main";

    /// <summary>True until the home scene has been set up once.</summary>
    public static bool IS_BEGIN;

    public static int iGridWidth, iGridHeight;

    /// <summary>The scenes take turns between their tracks.</summary>
    public static int lastGameMusicIndex;

    static DataManage()
    {
        Reset();
        Statics.OnReset(Reset);
    }

    public static int MAX_LIFE => ActivitiesTownPass.IsTownPassVip() ? 8 : 5;

    /// <summary>Spends coins. Whoever has too few is led to the shop, and the answer is false.</summary>
    /// <param name="type">What they are spent on, for the statistics.</param>
    public static bool PayByCoin(int count, string type, bool isSound)
    {
        if (!Wallet.ReduceCoin(count))
        {
            UIManager.OpenUIWindow<ShopWindow>();
            return false;
        }
        EventService.Instance.SpendVirtualCurrency(type, count);
        if (isSound) AudioPlayManager.PlaySFX2D(AudioKey.UI_coin_spend);
        return true;
    }

    /// <summary>The level that unlocks a booster.</summary>
    public static int GetBoosterOpenLevel(BoosterType type) => type switch
    {
        BoosterType.Booster1 => UNLOCK_BOOSTER1_LEVEL,
        BoosterType.Booster2 => UNLOCK_BOOSTER2_LEVEL,
        BoosterType.Booster3 => UNLOCK_BOOSTER3_LEVEL,
        BoosterType.Booster4 => UNLOCK_BOOSTER4_LEVEL,
        _ => Progress.maxlevel
    };

    public static bool GetBoosterIsOpen(BoosterType type) => Progress.SelectLevel.Value >= GetBoosterOpenLevel(type);

    /// <summary>The special piece that a reward puts on the board of the next level.</summary>
    public static ItemType ChangeRewardToItem(RewardType type) => type switch
    {
        RewardType.RocketH => ItemType.RocketH,
        RewardType.Tnt => ItemType.Tnt,
        RewardType.Lightball => ItemType.Lightball,
        _ => ItemType.None
    };

    private static void Reset()
    {
        IS_BEGIN = true;
        iGridWidth = iGridHeight = 9;
        lastGameMusicIndex = 0;
    }
}
