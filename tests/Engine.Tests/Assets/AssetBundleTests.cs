using System.IO.Compression;
using SkiaSharp;

namespace Engine.Tests;

/// <summary>
/// Tests bundles: files with templates of pages and their pictures, which the game gets from the web. The page of these tests has a red
/// button with a picture.
/// </summary>
public sealed class AssetBundleTests : GameTest
{
    private const string PAGE = "page";

    private static readonly Asset<Material> _paper = new("Paper", () => new Material());

    private readonly string _file;

    public AssetBundleTests() : base(new GameSetup { Assets = [_paper] }) => _file = $"{Device.Folders.PersistentData}/bundle";

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_template_comes_back_with_what_it_refers_to_inside_in_the_game_and_among_its_own_pictures(bool isDecompressed)
    {
        Sprite star = Sprite.Create(new Texture2D(4, 2));
        star.Name = "star";
        WriteBundle(BuildPage(star), pictures: new() { [star] = DrawRed(40, 20) });
        if (isDecompressed)
        {
            Finish(AssetBundle.DecompressAsync(_file, _file + ".large"));
            File.Move(_file + ".large", _file, overwrite: true);
        }

        AssetBundle bundle = Finish(AssetBundle.FromFileAsync(_file));
        GameObject template = Load(bundle)!;
        Assert.False(template.Scene.IsValid);
        Assert.Same(template, Load(bundle));

        Button button = Object.Clone(template).GetComponentBelow<Button>()!;
        var face = (Image)button.TargetGraphic!;
        Assert.Same(button.GameObject, face.GameObject);
        Assert.Equal(40, face.Sprite!.Texture.Width); // the width of the picture file, and not of the sprite from which it was written
        Assert.Equal(Color.Red, face.Color);
        Assert.Equal(_paper.Value, face.Material);
        Assert.Equal(new Vector2(30, 10), face.RectTransform.AnchoredPosition);
        Assert.Equal(new Vector3(2, 2, 1), face.Transform.LocalScale);

        Object.DestroyNow(bundle);
        Assert.True(template == null); // destroyed with the bundle
        Assert.True(face.Sprite == null);
    }

    // A template is JSON, in which "#1" is the second object, and what follows a dot is one of its components.
    [Theory]
    [InlineData("Engine.Button", "Engine.Texture2D")] // is no component
    [InlineData("Engine.Button", "System.Diagnostics.Process")] // doesn't belong to the game
    [InlineData("\"#1.", "\"#9.")] // there are only two objects
    [InlineData("\"Parent\": 0", "\"Parent\": 7", "has no parent")]
    [InlineData("\"Anything\": \"#0\"", "\"Anything\": \"Paper|Paper\"")]
    public void A_template_that_names_what_it_may_not_is_none(string name, string forbiddenName, string error = "There is no")
    {
        WriteBundle(BuildPage(sprite: null), pictures: []);
        ChangeTemplate(template =>
        {
            Assert.Contains(name, template);
            return template.Replace(name, forbiddenName);
        });

        Assert.Null(Load(Finish(AssetBundle.FromFileAsync(_file))));
        ExpectError(error);
    }

    [Fact]
    public void A_template_with_endless_parts_is_none()
    {
        // Each object lies in the one before. If they were built, the stack would overflow and end the process.
        IEnumerable<string> parts = Enumerable.Range(-1, 50_000).Select(parent => $$"""{ "Parent": {{parent}} }""");
        WriteBundle(BuildPage(sprite: null), pictures: []);
        ChangeTemplate(_ => $$"""{ "Objects": [{{string.Join(',', parts)}}] }""");

        Assert.Null(Load(Finish(AssetBundle.FromFileAsync(_file))));
        ExpectError("more than 1000 parts");
    }

    [Fact]
    public void Damaged_files_and_pictures_are_refused_before_anything_is_built()
    {
        // A good bundle with a picture file that is no picture.
        Sprite damaged = Sprite.Create(new Texture2D(1, 1));
        damaged.Name = "damaged";
        WriteBundle(BuildPage(sprite: null), pictures: new() { [damaged] = new byte[100] });
        Assert.Throws<FormatException>(() => Finish(AssetBundle.FromFileAsync(_file)));

        // Files that are neither a bundle nor a whole picture.
        byte[] whole = DrawRed(30, 30);
        byte[] cutOff = whole[..^30];
        foreach (byte[] file in new byte[][] { cutOff, new byte[100], [] })
        {
            File.WriteAllBytes(_file, file);
            Assert.Throws<FormatException>(() => Finish(AssetBundle.FromFileAsync(_file)));
            Assert.Throws<FormatException>(() => Finish(Texture2D.FromFileAsync(_file)));
        }

        // The picture that wasn't cut off can be read.
        File.WriteAllBytes(_file, whole);
        Texture2D picture = Finish(Texture2D.FromFileAsync(_file, isReadable: true));
        Assert.Equal(30, picture.Width);
        Assert.Equal(30, picture.Height);
        Assert.Equal(Color.Red, picture.GetPixel(3, 3));
    }

    /// <summary>Returns a red picture as a PNG file.</summary>
    private static byte[] DrawRed(int width, int height)
    {
        using var picture = new SKBitmap(width, height);
        picture.Erase(SKColors.Red);
        return picture.Encode(SKEncodedImageFormat.Png, 100).ToArray();
    }

    private static GameObject BuildPage(Sprite? sprite)
    {
        var page = new GameObject("Page");
        page.AddComponent<RectTransform>();
        Image face = new GameObject("Face", page.Transform).AddComponent<Image>();
        face.Sprite = sprite;
        face.Color = Color.Red;
        face.Material = _paper.Value;
        face.RectTransform.AnchoredPosition = new Vector2(30, 10);
        face.Transform.LocalScale = new Vector3(2, 2, 1);
        face.GameObject.AddComponent<Button>().TargetGraphic = face;
        page.AddComponent<Pointer>().Anything = page;
        return page;
    }

    /// <param name="pictures">The contents of the picture files, by the sprites that show them.</param>
    private void WriteBundle(GameObject page, Dictionary<Sprite, byte[]> pictures)
    {
        using FileStream file = File.Create(_file);
        AssetBundle.Write(file, new Dictionary<string, GameObject> { [PAGE] = page }, pictures);
    }

    /// <summary>Changes the text of the template in the bundle.</summary>
    private void ChangeTemplate(Func<string, string> change)
    {
        using ZipArchive zip = ZipFile.Open(_file, ZipArchiveMode.Update);
        ZipArchiveEntry entry = zip.Entries[0];
        string template;
        using (var reader = new StreamReader(entry.Open())) template = reader.ReadToEnd();
        entry.Delete();
        using var writer = new StreamWriter(zip.CreateEntry(entry.FullName).Open());
        writer.Write(change(template));
    }

    private GameObject? Load(AssetBundle bundle)
    {
        AssetOperation<GameObject> loading = bundle.LoadAsync(PAGE);
        WaitUntil(() => loading.IsDone);
        return loading.Asset;
    }

    /// <summary>A component that can refer to any object.</summary>
    public class Pointer : Behaviour
    {
        public Object? Anything;
    }
}
