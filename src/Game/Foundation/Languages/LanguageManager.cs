namespace Game;

/// <summary>
/// Settles in which language the <see cref="Texts"/> are, and finds them by module. A module is one of their files, or else a
/// <see cref="DataTable"/> for each language that "LanguageConfig" names, as a translator would hand it in.
/// </summary>
public static class LanguageManager
{
    /// <summary>Stands for all files of texts.</summary>
    public const string DefaultModuleKey = "default";

    private const string ConfigFileName = "LanguageConfig";

    private static SystemLanguage spoken;
    private static string[] tableModules = [];

    static LanguageManager() => Statics.OnReset(static () => IsInit = false);

    public static bool IsInit { get; private set; }

    /// <summary>What was asked for, even if the game answers in another.</summary>
    public static SystemLanguage CurrentLanguage
    {
        get
        {
            Init();
            return field;
        }
        private set;
    }

    /// <summary>For a language that the game doesn't have, it speaks its default one.</summary>
    public static void SetLanguage(SystemLanguage language)
    {
        var config = ConfigManager.GetData(ConfigFileName);
        var isKnown = config.GetRecord("languageFields").GetStringArray().Contains($"{language}");
        spoken = isKnown ? language : config.GetRecord("DefaultLanguage").GetEnum<SystemLanguage>();
        tableModules = config.GetRecord("Module").GetStringArray();
        (CurrentLanguage, IsInit) = (language, true);
        Texts.Language = spoken is SystemLanguage.ChineseSimplified or SystemLanguage.ChineseTraditional ? Language.Chinese : Language.English;
        GlobalEvent.DispatchEvent(LanguageEventEnum.LanguageChange, language);
    }

    /// <summary>A text with values in the places of {0}, {1} and so on. Developers see it in square brackets.</summary>
    public static string GetContent(string moduleName, string contentID, params ReadOnlySpan<object?> values)
    {
        if (Find(moduleName, contentID) is not { } text)
        {
            EngineLog.Error($"Dont find language moduleName:->{moduleName}<- contentID: ->{contentID}<-");
            return $"Dont find language : ->{contentID}<-";
        }
        for (var i = 0; i < values.Length; i++) text = text.Replace($"{{{i}}}", $"{values[i]}");
        return GameEntry.IsOpenDebug ? $"[{text}]" : text;
    }

    /// <param name="key">Module and id: "home/txt_level". More parts, "farm/pens/txt_full", mean the module "farm_pens".</param>
    public static string GetContentByKey(string key, params ReadOnlySpan<object?> values) =>
        key == "" ? "Error : key is null" : Split(key) is var (module, id) ? GetContent(module, id, values) : "Error : format is error！";

    public static bool HaveKey(string key) => key != "" && Split(key) is var (module, id) && Find(module, id) is not null;

    private static void Init()
    {
        if (!IsInit) GameLanguage.Init();
    }

    private static string? Find(string module, string id)
    {
        Init();
        if (tableModules.Contains(module)) return FindInTable($"LangData_{spoken}_{module}", id);
        return Texts.ModuleOf(id) is { } own && (module == own || module == DefaultModuleKey) ? Texts.Get(id) : null;
    }

    private static string? FindInTable(string table, string id)
    {
        try
        {
            return DataManager.GetData(table).GetLineFromKey(id) is { } row ? row.GetString("value") ?? "" : null;
        }
        catch (FormatException mistake)
        {
            EngineLog.Error(mistake.Message);
            return null;
        }
    }

    private static (string Module, string ID)? Split(string key)
    {
        var last = key.LastIndexOf('/');
        if (last >= 0) return (key[..last].Replace('/', '_'), key[(last + 1)..]);
        EngineLog.Error("多语言key格式错误 ：" + key);
        return null;
    }
}
