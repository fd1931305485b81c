namespace Game;

/// <summary>An object that fills itself from a row of a <see cref="DataTable"/>; see <see cref="DataGenerateManager{T}"/>.</summary>
public abstract class DataGenerateBase
{
    public virtual void LoadData(string key) { }
}
