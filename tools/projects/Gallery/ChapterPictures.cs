namespace Gallery;

/// <summary>The country of every chapter, behind the board of its first level, in windows of three shapes: OUT/states/Chapters.png and so on.</summary>
internal static class ChapterPictures
{
    private static readonly (string Folder, int Width, int Height)[] Shapes = [("Chapters", 1080, 1920), ("ChaptersSlim", 1080, 2400), ("ChaptersWide", 1440, 1920)];

    public static IEnumerable<Picture> All()
    {
        // The table is known once the content is open.
        GameStart.OpenEmpty(Path.GetTempPath());
        return
        [
            .. from shape in Shapes
               from chapter in ChaptersRow.Rows
               where chapter.Level <= Progress.MaxLevel
               select new Picture($"{StatePictures.Folder}/{shape.Folder}/{chapter.Level:000}", data => Pictures.Level(data, chapter.Level), Moment.After(2)) { Size = (shape.Width, shape.Height) }
        ];
    }
}
