/*
 * Prepares a data folder with small templates for the windows that the UI tests open. The
 * constructor registers the test assembly's classes, writes the files and only then opens the
 * folder. Derived tests call Write again to replace a template before they use it.
 */
namespace Game.Tests;

/// <summary>Windows of the tests' own, each with one button that fills it.</summary>
public abstract class WindowTest : GameTest
{
    protected WindowTest()
    {
        Templates.AddClasses(typeof(WindowTest).Assembly);
        // The manager's template is the game's own, copied so that a test can change it.
        var manager = File.ReadAllText(Path.Combine(Resources.Folder, "templates/UI/UIManager.xml"));
        Write("UI/UIManager", manager);
        foreach (var name in (string[])["FirstWindow", "SecondWindow", "BrokenWindow"])
        {
            Write($"UI/{name}/{name}",
                $"""
                <panel class="{name}">
                  <panel name="uiRoot" size="800 800"><button name="{name}Button" size="400 400" click="OnClickClose"/></panel>
                </panel>
                """);
        }
        Templates.Open(DataFolder);
    }

    /// <summary>
    /// Takes a path without its extension, creates missing folders and overwrites a file that
    /// exists.
    /// </summary>
    protected void Write(string path, string text)
    {
        var file = Path.Combine(DataFolder, path + ".xml");
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }
}
