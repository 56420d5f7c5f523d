using Quorrel;

namespace Desktop.Tests;

public class AtlasTests
{
    private const int TOYS = 20;
    private const int TOYS_IN_A_ROW = 5;
    private const int SIDE = 60;

    /// <summary>Twenty toys of another app, each white above and of its own colour below, loaded through the atlas.</summary>
    [GalleryScene]
    private static void ToysOfAnotherApp()
    {
        Stage.AddCamera(Color.Black);

        using var store = new SaveStore();
        List<SpriteRenderer> toys = [.. Enumerable.Range(0, TOYS).Select(Toy)];
        ResourcesContainer theirs = DataAsset.Create<ResourcesContainer>();
        theirs.Entries =
        [
            .. toys.SelectMany(toy => new Object[] { toy.Sprite!, toy.Sprite!.Texture })
                .Select((asset, i) => new ResourcesContainer.ContainerEntry { Asset = asset, Hash = i + 1 }),
        ];
        store.Database.LoadContainerDatas(theirs);
        byte[] file = store.Save([.. toys.Select(toy => toy.GameObject)]);
        toys.ForEach(toy => Object.DestroyNow(toy.GameObject));
        store.Database.Reset();
        store.Database.LoadChanges();
        store.LearnAssets();

        AtlassBuilder atlas = SpriteProvider.UniqueInstance.AtlassBuilder = new AtlassBuilder(2048, 2048);
        GameObject[] loaded = store.Load(file);
        atlas.Complete();
        int pages = loaded.DistinctBy(toy => toy.GetRequiredComponent<SpriteRenderer>().Sprite!.Texture).Count();
        Console.WriteLine($"Pages: {pages}");
    }

    [WindowFact]
    public void Packed_pictures_are_upright_and_show_nothing_of_their_neighbours()
    {
        using var window = TestWindow.OpenScene(ToysOfAnotherApp);
        window.WaitForLine("Pages: 1");

        window.WaitUntil(screen =>
        {
            for (int toy = 0; toy < TOYS; toy++)
            {
                int left = 200 + toy % TOYS_IN_A_ROW * 100 - SIDE / 2;
                int top = 100 + toy / TOYS_IN_A_ROW * 100 - SIDE / 2;
                Assert.Equal(new IntRect(left, top + SIDE / 2, SIDE, SIDE / 2), screen.BoundsOf($"#{ColorOf(toy):x6}"));
                Assert.Equal(SIDE * SIDE / 2, screen.Count("#ffffff", new IntRect(left, top, SIDE, SIDE / 2)));
            }
        });
    }

    private static int ColorOf(int toy) => (40 + toy % TOYS_IN_A_ROW * 50) << 16 | (40 + toy / TOYS_IN_A_ROW * 60) << 8 | 90;

    private static SpriteRenderer Toy(int number)
    {
        var texture = new Texture2D(SIDE, SIDE);
        Color own = Color.Hex(ColorOf(number));
        texture.SetColors([.. Enumerable.Range(0, SIDE * SIDE).Select(pixel => pixel < SIDE * SIDE / 2 ? own : Color.White)]);

        SpriteRenderer toy = new GameObject("Toy").AddComponent<SpriteRenderer>();
        toy.Sprite = Sprite.Create(texture);
        toy.Transform.Position = new Vector3(number % TOYS_IN_A_ROW - 2, 2 - number / TOYS_IN_A_ROW, 0);
        return toy;
    }
}
