using Quorrel;

namespace Desktop.Tests;

/// <summary>
/// Tests how the pictures of toys are loaded that come from another game. Such pictures are packed into an atlas: one large texture for
/// all.
/// </summary>
public class AtlasTests
{
    private const int TOYS = 20;
    private const int TOYS_IN_A_ROW = 5;
    private const int SIDE = 60; // pixels: the width and the height of a toy

    /// <summary>Twenty toys of another game. The upper half of each is white, and the lower half has a colour of its own.</summary>
    [GalleryScene]
    private static void ToysOfAnotherApp()
    {
        Stage.AddCamera(Color.Black);
        using var store = new SaveStore();
        byte[] file = SaveToys(store);

        AtlassBuilder atlas = SpriteProvider.UniqueInstance.AtlassBuilder = new AtlassBuilder(2048, 2048);
        GameObject[] loaded = store.Load(file);
        atlas.Complete();
        int pages = loaded.DistinctBy(toy => toy.GetRequiredComponent<SpriteRenderer>().Sprite!.Texture).Count();
        Console.WriteLine($"Pages: {pages}");
    }

    /// <summary>Makes the toys, saves them as the other game does, and destroys them.</summary>
    private static byte[] SaveToys(SaveStore store)
    {
        List<SpriteRenderer> toys = [.. Enumerable.Range(0, TOYS).Select(AddToy)];
        ResourcesContainer theirs = DataAsset.Create<ResourcesContainer>();
        theirs.Entries =
        [
            .. toys.SelectMany(toy => new Object[] { toy.Sprite!, toy.Sprite!.Texture })
                .Select((asset, i) => new ResourcesContainer.ContainerEntry { Asset = asset, Hash = i + 1 }),
        ];
        store.Database.LoadContainerDatas(theirs);
        byte[] file = store.Save([.. toys.Select(toy => toy.GameObject)]);
        toys.ForEach(toy => Object.DestroyNow(toy.GameObject));

        // From now on, the store knows the toys' pictures only from the file.
        store.Database.Reset();
        store.Database.LoadChanges();
        store.LearnAssets();
        return file;
    }

    [WindowFact]
    public void Packed_pictures_are_upright_and_show_nothing_of_their_neighbours()
    {
        using var window = TestWindow.OpenScene(ToysOfAnotherApp);
        window.WaitForLine("Pages: 1");

        window.WaitUntil(screen =>
        {
            // The middles of the toys are 100 pixels apart. The first one is at (200, 100).
            for (int toy = 0; toy < TOYS; toy++)
            {
                int left = 200 + toy % TOYS_IN_A_ROW * 100 - SIDE / 2;
                int top = 100 + toy / TOYS_IN_A_ROW * 100 - SIDE / 2;
                Assert.Equal(new IntRect(left, top + SIDE / 2, SIDE, SIDE / 2), screen.BoundsOf($"#{ColorOf(toy):x6}"));
                Assert.Equal(SIDE * SIDE / 2, screen.Count("#ffffff", new IntRect(left, top, SIDE, SIDE / 2)));
            }
        });
    }

    /// <summary>Returns the colour of a toy as 0xrrggbb. It is different for each.</summary>
    private static int ColorOf(int toy) => (40 + toy % TOYS_IN_A_ROW * 50) << 16 | (40 + toy / TOYS_IN_A_ROW * 60) << 8 | 90;

    private static SpriteRenderer AddToy(int number)
    {
        var texture = new Texture2D(SIDE, SIDE);
        Color own = Color.Hex(ColorOf(number));
        const int HALF = SIDE * SIDE / 2; // the first half of the pixels is the lower one
        texture.SetColors([.. Enumerable.Range(0, SIDE * SIDE).Select(pixel => pixel < HALF ? own : Color.White)]);

        SpriteRenderer toy = new GameObject("Toy").AddComponent<SpriteRenderer>();
        toy.Sprite = Sprite.Create(texture);
        toy.Transform.Position = new Vector3(number % TOYS_IN_A_ROW - 2, 2 - number / TOYS_IN_A_ROW, 0);
        return toy;
    }
}
