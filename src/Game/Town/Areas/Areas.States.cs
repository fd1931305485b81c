namespace Game;

/// <summary>What tools/gallery shows of the land behind the town.</summary>
internal static class AreasStates
{
    [State(Level = 20)] public static void Monster() => UIManager.OpenUIWindow<AnimalTalkWindow>()!.InitData(8001, Texts.Get("txt_monster_8001"));
}
