namespace Engine;

/// <summary>A component with data of its own inside its element, such as the moves of an animation.</summary>
public interface IReadsContent
{
    /// <summary>Takes a child element that is no scene object. False when it isn't the component's either.</summary>
    bool Read(TemplateNode node);
}
