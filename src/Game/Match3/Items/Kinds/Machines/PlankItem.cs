namespace Game;

/// <summary>
/// A straight row of cells that a machine in the main one eats. Each hit is a bite, which opens the far end; bites wait for each other.
/// When nothing is left to eat the machine goes too.
/// </summary>
public abstract class PlankItem(ItemType type, string name, string effects) : LargeItem(type, $"{name}/{name}Obj", hits: 1)
{
    private const float BiteTime = 0.4f;

    private readonly Queue<ItemObj> bitten = [];

    /// <summary>What no bite has claimed yet, the main part first.</summary>
    private List<ItemObj> parts = [];

    protected abstract AudioKey BiteSound { get; }
    protected abstract AudioKey RestSound { get; }

    public override bool IsExplodeByDrill() => false;
    public override string? GetItemDataStr() => null;
    public override void PlayExplodeFX(ExplodeType explodeType) => ShowFX($"{Folder}explode", 1.5f);

    protected override ItemObj? FindMain() => GetGroup().Find(static part => part.Item.ItemIndex == 0);
    protected override IEnumerable<ItemObj> Parts() => parts;

    protected override void ShowState()
    {
        parts = GetGroup();
        parts.Sort(static (one, other) => one.Item.ItemIndex - other.Item.ItemIndex);
        CountHits();
        View?.InitData(ItemObj.Point, parts[^1].Point, parts.Count);
    }

    protected override void Hit(ExplodeData data)
    {
        ItemObj.ItemState = ItemState.Normal;
        var end = parts[^1];
        if (end != ItemObj)
        {
            parts.Remove(end);
            end.ItemState = ItemState.Explode;
            bitten.Enqueue(end);
        }
        CountHits();
        if (parts.Count == 1) ItemObj.ItemState = ItemState.Explode;
        if (bitten.Count < 2) GameManager.Instance.Run(Eat());
    }

    protected override void End()
    {
        AudioPlayManager.PlaySFX2D(AudioKey.Wood_crusher_explode);
        PlayExplodeFX(ExplodeType.Simple);
        Leave();
    }

    private Steps Eat()
    {
        while (bitten.TryPeek(out var end))
        {
            AudioPlayManager.PlaySFX2D(BiteSound);
            ShowFX($"{Folder}scrap", 0.9f);
            View?.ChangeCount(parts.Count + bitten.Count - 1, BiteTime);
            yield return BiteTime;
            bitten.Dequeue();
            end.ExplodeEnd(0, true);
        }
        if (parts.Count > 1)
        {
            View?.SetAllIdle();
            AudioPlayManager.PlaySFX2D(RestSound);
            yield break;
        }
        End();
    }

    private WoodAniView? View => Anim as WoodAniView;
    private string Folder => $"{Root}{name}/FX/fx_{effects}_";

    /// <summary>The machine needs no hit of its own.</summary>
    private void CountHits() => ItemObj.SetLevel(Math.Max(0, parts.Count - 2));

    private List<ItemObj> GetGroup() => ItemManager.GetListByGroup(GroupID);
}
