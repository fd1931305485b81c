/*
 * Checks each atlas of the recipe book against its stamp, bakes the stale ones, then deletes the
 * files of atlases that the book no longer has and writes an index of the sprites. A bake draws
 * the sprites in parallel, packs them into pages and writes the atlas, then its stamp. The next
 * run goes by the stamp, so it has to be written last.
 */
using System.Text;
using Engine;

namespace ContentBuilder;

/// <summary>Turns the art recipes into baked atlases, and copies the fonts; what has not changed stays as it is.</summary>
public static class ArtBaker
{
    /// <summary>Beside each atlas lies what it was made from, to tell whether it is still up to date.</summary>
    private const string StampExtension = ".stamp";

    /// <summary>Bakes content/art into output/atlases and output/fonts; returns how many atlases had to be made.</summary>
    public static int Bake(string contentFolder, string nodeModulesFolder, string outputFolder)
    {
        var recipes = Path.Combine(contentFolder, "art");
        var pictures = new Pictures(nodeModulesFolder);
        var atlases = Directory.CreateDirectory(Path.Combine(outputFolder, "atlases")).FullName;
        CopyFonts(pictures, Directory.CreateDirectory(Path.Combine(outputFolder, "fonts")).FullName);

        var book = new RecipeBook(recipes, pictures);
        // The list is made before baking: counted lazily afterwards, the new stamps would leave
        // nothing to count.
        var stale = book.Atlases.Where(atlas => !IsFresh(atlases, atlas)).ToList();
        foreach (var atlas in stale)
            Bake(atlas, atlases, book);
        RemoveOthers(atlases, book);
        WriteIndex(atlases, book);
        return stale.Count;
    }

    private static bool IsFresh(string folder, Recipe atlas)
    {
        var file = Path.Combine(folder, atlas.Required("name"));
        return File.Exists(file + AtlasFile.Extension) && Sources.AreUnchanged(file + StampExtension);
    }

    private static void Bake(Recipe atlas, string folder, RecipeBook book)
    {
        var file = Path.Combine(folder, atlas.Required("name"));
        // Goes first, so that a bake that fails midway leaves no old stamp to vouch for the atlas.
        File.Delete(file + StampExtension);
        var sources = new Sources();
        sources.Add(atlas.File);
        // Every palette is a source of every atlas, so a change to one makes them all stale.
        foreach (var palette in book.Palettes)
            sources.Add(palette);
        var recipes = atlas.Children.Where(recipe => recipe.Kind == "sprite").ToList();
        var sprites = new BakedSprite[recipes.Count];
        // Each recipe has a slot of its own, so the threads need no lock for their results, and
        // the order stays that of the recipes.
        var mistakes = new ContentException?[recipes.Count];
        Parallel.For(0, recipes.Count, i =>
        {
            try
            {
                sprites[i] = SpriteBaker.Bake(recipes[i], sources);
            }
            catch (ContentException mistake)
            {
                // Kept rather than thrown, because Parallel.For would wrap it in an
                // AggregateException. The first in recipe order is thrown below, whichever thread
                // failed first.
                mistakes[i] = mistake;
            }
        });
        if (mistakes.FirstOrDefault(mistake => mistake != null) is { } first)
            throw first;
        var (pages, entries) = AtlasPacker.Pack(sprites);
        AtlasFile.Write(file + AtlasFile.Extension, pages, entries);
        sources.Save(file + StampExtension);
    }

    private static void RemoveOthers(string folder, RecipeBook book)
    {
        var names = book.Atlases.Select(atlas => atlas.Required("name")).ToHashSet();
        foreach (var file in Directory.EnumerateFiles(folder))
            if (Path.GetExtension(file) is AtlasFile.Extension or StampExtension
                && !names.Contains(Path.GetFileNameWithoutExtension(file)))
                File.Delete(file);
    }

    private static void WriteIndex(string folder, RecipeBook book)
    {
        var index = new StringBuilder();
        // Built from the recipes, not from the baked files, so atlases that were still fresh are
        // listed too.
        foreach (var atlas in book.Atlases)
            foreach (var sprite in atlas.Children.Where(recipe => recipe.Kind == "sprite"))
                index.Append(atlas.Required("name")).Append('\t').Append(sprite.Required("name")).Append('\n');
        File.WriteAllText(Path.Combine(folder, Sprites.IndexName), index.ToString());
    }

    private static void CopyFonts(Pictures pictures, string folder)
    {
        foreach (var font in Pictures.FontFiles.Keys)
        {
            var source = new FileInfo(pictures.FontPath(font));
            var copy = new FileInfo(Path.Combine(folder, font + ".ttf"));
            if (!copy.Exists || copy.Length != source.Length)
                source.CopyTo(copy.FullName, overwrite: true);
        }
    }
}
