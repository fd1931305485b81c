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

    protected override ItemObj? FindMain() => GetGroup().Find(static part => part.item.itemIndex == 0);
    protected override IEnumerable<ItemObj> Parts() => parts;

    protected override void ShowState()
    {
        parts = GetGroup();
        parts.Sort(static (one, other) => one.item.itemIndex - other.item.itemIndex);
        CountHits();
        View?.InitData(itemObj.point, parts[^1].point, parts.Count);
    }

    protected override void Hit(ExplodeData data)
    {
        itemObj.itemState = ItemState.Normal;
        var end = parts[^1];
        if (end != itemObj)
        {
            parts.Remove(end);
            end.itemState = ItemState.Explode;
            bitten.Enqueue(end);
        }
        CountHits();
        if (parts.Count == 1) itemObj.itemState = ItemState.Explode;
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
            ShowFX($"{Folder}scrap", 1.5f);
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

    private WoodAniView? View => anim as WoodAniView;
    private string Folder => $"{Root}{name}/FX/fx_{effects}_";

    /// <summary>The machine needs no hit of its own.</summary>
    private void CountHits() => itemObj.SetLevel(Math.Max(0, parts.Count - 2));

    private List<ItemObj> GetGroup() => ItemManager.GetListByGroup(groupID);
}
