namespace Game;

/// <summary>The padlock over an area that isn't open yet.</summary>
public sealed class AreaLock : Component
{
    /// <summary>Adds the land behind the first area. What isn't unlocked lies in the dark.</summary>
    public static void AddAreas(GameMapManager map)
    {
        foreach (var area in AreaRow.Rows.Skip(1))
        {
            var group = map.AddAreaGroupView($"Map/Groups/Areas_{area.Area}");
            if (AreaBuildings.CheckIsUnlocked(area.Area)) continue;
            AreaMonsterView.AddTo(group);
            group.SetAreaIsLock(true, isAni: false);
        }
    }

    public void OnTapSelf()
    {
        Audio.Play("UI/button_click");
        if (AreaBuildings.CheckCurrAreaEnd()) UIManager.OpenUIWindow<AreaUnlockWindow>();
        else UIManager.ShowTipsFloat("txt_area_locked");
    }
}
