using SkiaSharp;

namespace Game;

/// <summary>Finds and changes the parts of a window by their names, for code that has no field for them.</summary>
public static class NamedParts
{
    extension(UIBase element)
    {
        /// <summary>The component of a kind on the part of that name. It has to be there.</summary>
        public T GetPart<T>(string name) where T : Component =>
            element.GetObject(name).Get<T>() ?? throw new ArgumentException($"{element.UIName} Get{typeof(T).Name} ->{name}<- is Null !");

        public RectTransform GetRectTransform(string name) =>
            element.GetObject(name).Rect ?? throw new ArgumentException($"{element.UIName} GetRectTransform ->{name}<- is Null !");

        public UIBase GetUIBase(string name) => element.GetPart<UIBase>(name);
        public SpriteRenderer GetSprite(string name) => element.GetPart<SpriteRenderer>(name);
        public Image GetImage(string name) => element.GetPart<Image>(name);
        public Text GetText(string name) => element.GetPart<Text>(name);
        public Toggle GetToggle(string name) => element.GetPart<Toggle>(name);
        public Button GetButton(string name) => element.GetPart<Button>(name);
        public InputField GetInputField(string name) => element.GetPart<InputField>(name);
        public ScrollView GetScrollRect(string name) => element.GetPart<ScrollView>(name);
        public Slider GetSlider(string name) => element.GetPart<Slider>(name);
        public Canvas GetCanvas(string name) => element.GetPart<Canvas>(name);

        public Vector2 GetPosition(string name, bool isLocal) => isLocal ? element.GetObject(name).LocalPosition : element.GetObject(name).Position;

        /// <summary>A written \n breaks the line.</summary>
        public void SetText(string name, string content) => element.GetText(name).Value = content.Replace("\\n", "\n");

        public void SetTextByLanguage(string name, string contentID, params ReadOnlySpan<object?> values) =>
            element.SetTextOfModule(name, LanguageManager.DefaultModuleKey, contentID, values);

        public void SetTextOfModule(string name, string moduleName, string contentID, params ReadOnlySpan<object?> values) =>
            element.GetText(name).Value = LanguageManager.GetContent(moduleName, contentID, values);

        public void SetTextColor(string name, SKColor colour) => element.GetText(name).Colour = colour;
        public void SetImageColor(string name, SKColor colour) => element.GetImage(name).Colour = colour;
        public void SetImageAlpha(string name, float alpha) => element.GetImage(name).Alpha = alpha;
        public void SetInputText(string name, string content) => element.GetInputField(name).Value = content;
        public void SetSlider(string name, float value) => element.GetSlider(name).Value = value;
        public void SetActive(string name, bool isShow) => element.GetObject(name).SetActive(isShow);

        /// <summary>A button that is off looks the same and hears nothing.</summary>
        public void SetEnabled(string name, bool enable) => element.GetButton(name).Enabled = enable;

        /// <summary>A button that is off is grey.</summary>
        public void SetButtonInteractable(string name, bool enable) => element.GetButton(name).Disabled = !enable;

        public void SetSizeDelta(float width, float height) => element.Object.Rect!.SizeDelta = new Vector2(width, height);
        public void SetWidth(string name, float width, float height) => element.GetRectTransform(name).SizeDelta = new Vector2(width, height);

        /// <summary>For a part as wide as its parent: leaves a margin on both sides.</summary>
        public void SetRectWidth(string name, float margin, float height) => element.SetWidth(name, -2 * margin, height);

        public void SetAnchoredPosition(string name, Vector2 place) => element.GetRectTransform(name).AnchoredPosition = place;
        public void SetScale(string name, Vector2 scale) => element.GetObject(name).LocalScale = scale;

        public void SetPosition(string name, Vector2 place, bool isLocal)
        {
            if (isLocal) element.GetObject(name).LocalPosition = place;
            else element.GetObject(name).Position = place;
        }

        /// <summary>Slides a part in once, to where the template has it. One that does so at each opening is a <see cref="SlidePart"/>.</summary>
        public Tween MoveIn(string name, SlidePart.Side from, float time) =>
            SlidePart.Come(element.GetRectTransform(name), element.GetObjectPosition(name), from, time);

        /// <summary>A part that leaves to the right is the last to go: its window is hidden after it.</summary>
        public Tween MoveOut(string name, SlidePart.Side to, float time)
        {
            var leaving = SlidePart.Leave(element.GetRectTransform(name), element.GetObjectPosition(name), to, time);
            return to == SlidePart.Side.Right && element is UIWindowBase window ? leaving.Append(window.Hide) : leaving;
        }
    }
}
