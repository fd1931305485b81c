namespace Game;

/// <summary>What the player writes for others to read.</summary>
public static class Writing
{
    /// <summary>What is in the field, without blanks around it and without signs that can't be shown.</summary>
    public static string ReadClean(this InputField field) => GameEntry.FilterEmoji(field.Value).Trim();

    /// <summary>Says what is wrong, and leaves the keyboard in the field to mend it.</summary>
    public static void Refuse(this InputField field, string tip)
    {
        UIManager.ShowTipsFloat(tip);
        field.Focus();
    }
}
