namespace ContentBuilder;

/// <summary>A line such as "lesson ShowTips txt_lesson_owl on o tap h".</summary>
/// <param name="Text">The key of what Poppy says, or "-".</param>
/// <param name="Marks">Each word of the line with the signs behind it.</param>
internal sealed record LessonStep(int Line, string Type, string Text, (string Word, string Signs)[] Marks);
