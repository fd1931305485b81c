namespace Game;

/// <summary>Items: copies of a part that have a key and listeners of their own. Rows that only show something need none of this.</summary>
public partial class UIBase
{
    private readonly List<UIBase> items = [];
    private int nextItemID;

    /// <summary>Copies a part of the class <see cref="UIBase"/> into another. The first "card" of the first shop is "ShopWindow0_card0".</summary>
    public UIBase CreateItem(string itemName, string parentName, bool isActive = true) => CreateItem(GetObject(itemName), GetObject(parentName), isActive);

    public UIBase CreateItem(SceneObject itemObj, SceneObject parent, bool isActive = true)
    {
        if (itemObj.Get<UIBase>() is null) throw new ArgumentException($"CreateItem Error : ->{itemObj}<- don't have UIBase Component!");
        var made = itemObj.Copy();
        made.SetParent(parent, keepWorld: false);
        made.LocalScale = Vector2.One;
        made.LocalPosition = Vector2.Zero;
        var item = made.Get<UIBase>()!;
        item.UIName = ItemName(itemObj.Name);
        item.Init(nextItemID++);
        made.Name = item.UIEventKey;
        made.SetActive(isActive);
        items.Add(item);
        return item;
    }

    public void DestroyItem(UIBase item)
    {
        items.Remove(item);
        item.DestroyUI();
    }

    /// <summary>Destroys all items. The next is number 0 again.</summary>
    public void CleanItem()
    {
        while (items is [var first, ..]) DestroyItem(first);
        nextItemID = 0;
    }

    public UIBase GetItemByKey(string uiEventKey) =>
        items.Find(item => item.UIEventKey == uiEventKey) ?? throw new ArgumentException($"{UIName} GetItemByKey Exception Dont find Item: {uiEventKey}");

    /// <param name="index">Counts the items that were made of that part.</param>
    public UIBase GetItemByIndex(string itemName, int index) => FindItem(itemName, index) ?? throw NoItem(itemName);

    /// <summary>An item, or a part of one, by a path: "card[1].star[0].glow".</summary>
    public SceneObject GetItem(string path) => FindItem(path) ?? throw NoItem(path);

    public bool GetItemIsExist(string path) => FindItem(path) is not null;

    /// <summary>This one or the item, however deep, that has the key.</summary>
    internal UIBase? FindByKey(string uiEventKey) =>
        UIEventKey == uiEventKey ? this : items.Select(item => item.FindByKey(uiEventKey)).FirstOrDefault(static found => found is not null);

    private string ItemName(string part) => $"{UIEventKey}_{part}";

    private UIBase? FindItem(string itemName, int index) => items.Where(item => item.UIName == ItemName(itemName)).ElementAtOrDefault(index);

    private SceneObject? FindItem(string path)
    {
        var steps = path.Split('.', 2);
        var found = steps[0].Split('[', ']') is [var name, var index, ""]
            ? FindItem(name, StaticFuns.StrToInt(index))?.Object
            : FindItem(steps[0], 0)?.Object ?? (HaveObject(steps[0]) ? GetObject(steps[0]) : null);
        return steps is [_, var rest] ? found?.Get<UIBase>()?.FindItem(rest) : found;
    }

    private ArgumentException NoItem(string name) => new($"{UIName} GetItem Exception Dont find Item: {name}");
}
