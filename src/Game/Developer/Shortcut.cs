namespace Game;

/// <summary>Brings developers, tools and tests to what opens late.</summary>
public static class Shortcut
{
    /// <summary>Puts the player before a level, with all that was said and given at home until then, whatever the server remembers.</summary>
    public static void ToLevel(int level)
    {
        Take();
        Moments.RecordJoined.Add(Take);

        void Take()
        {
            Progress.SetSelectLevel(level);
            LevelDataManage.GameAllItemData.Value = "";
            StartScene.EnterGame.Value = true;
            HomeTutorialManage.HomeTutorialKey.Value = GuidesRow.Rows[^1].ID;
            foreach (var tool in BoosterRow.Rows)
                if (tool.Level < level) BoosterUnlockWindow.Given[tool.ID].Value = true;
        }
    }
}
