using System.Text;

namespace Game;

/// <summary>Loads resources beside the game, and reads and writes plain files whose loss is worth no more than a line in the log.</summary>
public sealed class ResourceIOTool : SingletonComponent<ResourceIOTool>
{
    /// <summary>Loads what <see cref="Resources.Load"/> would, on another thread. It goes on through a change of scene.</summary>
    /// <param name="callBack">Called in each frame, and at last with the resource, which is null when there is none.</param>
    public static void ResourceLoadAsync(string path, Action<LoadState, object?> callBack) => GetInstance().Run(Load(path, callBack));

    /// <summary>Empty when the file is missing or can't be read.</summary>
    public static string ReadStringByFile(string path)
    {
        try
        {
            if (File.Exists(path)) return File.ReadAllText(path);
            EngineLog.Info("path dont exists ! : " + path);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Warning("Load text fail ! message:" + error.Message);
        }
        return "";
    }

    public static void WriteStringByFile(string path, string content) => CreateFile(path, Encoding.UTF8.GetBytes(content));

    /// <summary>Replaces a file, or makes it with its folder.</summary>
    public static void CreateFile(string path, byte[] bytes)
    {
        try
        {
            new FileInfo(path).Directory?.Create();
            SafeFile.Write(path, bytes);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            EngineLog.Error("File Create Fail! \n" + error.Message);
        }
    }

    public static void DeleteFile(string path)
    {
        if (File.Exists(path)) File.Delete(path);
        else EngineLog.Info($"File:[{path}] dont exists");
    }

    private static ResourceIOTool GetInstance() => Instance ?? new SceneObject("ResourceIO", Scenes.Persistent.Root).Add<ResourceIOTool>();

    // First the file is read, then what a template is made of.
    private static Steps Load(string path, Action<LoadState, object?> callBack)
    {
        var progress = 0f;
        var loading = Task.Run(() =>
        {
            var asset = Resources.Load(path);
            progress = 0.5f;
            Templates.Prepare(path);
            return asset;
        });
        do
        {
            callBack(new LoadState(false, progress), null);
            yield return Wait.Frame;
        } while (!loading.IsCompleted);
        if (loading.Exception is { } failure) EngineLog.Exception(failure.GetBaseException(), path);
        callBack(LoadState.CompleteState, loading.IsCompletedSuccessfully ? loading.Result : null);
    }
}
