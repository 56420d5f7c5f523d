namespace Quorrel.Tests;

/// <summary>
/// Tests how sprites are saved, and how an app loads sprites of which it has only the copies in the asset file. Small ones are packed into
/// shared pages, the atlas.
/// </summary>
public class SpriteTests : LibraryTest
{
    private const FreeRectChoiceHeuristic BEST_AREA = FreeRectChoiceHeuristic.RectBestAreaFit;
    private const GuillotineSplitHeuristic LEAST_AREA = GuillotineSplitHeuristic.SplitMinimizeArea;
    private const string ATLAS = "RuntimeGeneratedAtlass"; // the name of each page

    [Fact]
    public void The_packer_splits_as_the_heuristic_says_and_never_overlaps()
    {
        const int SIDE = 2048;
        var packer = new GuillotinePacker(SIDE, SIDE);
        List<IntRect> placed = [packer.Insert(104, 54, BEST_AREA, LEAST_AREA)];
        Assert.Equal(new IntRect(0, 0, 104, 54), placed[0]);

        // The rest is cut so that the smaller of the two free rectangles is as small as it can be.
        Assert.Equal([new IntRect(0, 54, 2048, 1994), new IntRect(104, 0, 1944, 54)], packer.FreeRectangles);

        // Fill the rest by chance. A rectangle without a height means that there was no room.
        var random = new Random(1);
        while (packer.Insert(random.Next(1, 400), random.Next(1, 400), BEST_AREA, LEAST_AREA) is { Height: > 0 } next)
        {
            Assert.DoesNotContain(placed, other =>
                next.X < other.X + other.Width && other.X < next.X + next.Width &&
                next.Y < other.Y + other.Height && other.Y < next.Y + next.Height);
            placed.Add(next);
        }
        Assert.Equal(SIDE * SIDE, placed.Concat(packer.FreeRectangles).Sum(rect => rect.Width * rect.Height));
    }

    [Fact]
    public void Another_app_packs_small_sprites_cuts_big_ones_and_saves_them_unchanged()
    {
        byte[] body = SaveToyWith(Shipped("small", 100, 50), Shipped("other", 30, 30), Shipped("big", 513, 10));
        SwitchApp();

        Toy toy = LoadWithAtlas(body, pageSize: 2048);

        Sprite[] sprites = [.. toy.things!.Cast<Sprite>()];
        Assert.Equal([ATLAS, ATLAS, "big"], sprites.Select(sprite => sprite.Texture.Name)); // a big sprite keeps its own texture
        Assert.Same(sprites[0].Texture, sprites[1].Texture);
        Assert.Equal("small", sprites[0].Name);
        Assert.Equal(new Rect(2, 2, 100, 50), sprites[0].Rect); // 2 pixels around it stay free
        Assert.Equal(new Vector2(25, 25), sprites[0].Pivot);
        Assert.Equal(body, Save(toy));
        Assert.Equal(toy.things!, LoadToy(body).things!);
    }

    [Fact]
    public void A_full_page_is_followed_by_a_new_one()
    {
        byte[] body = SaveToyWith(Shipped("first", 100, 100), Shipped("second", 100, 100));
        SwitchApp();

        Toy toy = LoadWithAtlas(body, pageSize: 104); // with room for one of them, and 2 pixels on each side

        Assert.Equal(2, toy.things!.Cast<Sprite>().DistinctBy(sprite => sprite.Texture).Count());
    }

    [Fact]
    public void A_picture_that_an_update_made_smaller_is_shown_from_its_old_copy_at_its_new_size()
    {
        // One app copies the large picture into the asset file. After an update, the app has a smaller one and saves a toy with it.
        Shipped("poster", 3000, 75);
        SwitchApp();
        byte[] body = SaveToyWith(Shipped("poster", 400, 10));

        // Another app, which has no such picture, loads the toy.
        SwitchApp();
        var poster = (Sprite)Assert.Single(LoadWithAtlas(body, pageSize: 2048).things!)!;
        Assert.Equal(3000, poster.Texture.Width);
        Assert.Equal(new Vector3(4, 0.1f, 0), poster.Bounds.Size); // 400 by 10 pixels, of which 100 are a unit
    }

    [Fact]
    public void Without_a_copy_only_the_app_that_ships_a_sprite_has_it()
    {
        Texture2D picture = Picture("picture", 8, 8);
        picture.Apply(keepReadable: false);
        Sprite own = Sprite.Create(picture);
        Sprite madeInPlay = Sprite.Create(Picture("drawing", 8, 8));
        Database.LoadContainerDatas(ContainerOf((picture, 11), (own, 12)));
        byte[] body = SaveToyWith(own, madeInPlay);

        Assert.Equal([own, null], LoadWithAtlas(body, pageSize: 2048).things!.Cast<Sprite?>());
        SwitchApp();
        Assert.Equal([null, null], LoadWithAtlas(body, pageSize: 2048).things!.Cast<Sprite?>());
    }

    /// <summary>Makes a sprite that the present app brings, and copies it into the asset file.</summary>
    private Sprite Shipped(string name, int width, int height)
    {
        var sprite = Sprite.Create(Picture(name, width, height), new Rect(0, 0, width, height), new Vector2(0.25f, 0.5f));
        int hash = name.GetInt32Hash();
        int otherHash = ~hash; // any other number, since a sprite and its texture are two assets
        Database.LoadContainerDatas(ContainerOf((sprite.Texture, hash), (sprite, otherHash)));
        return sprite;
    }

    private byte[] SaveToyWith(params Sprite[] sprites)
    {
        Toy toy = NewToy("toy");
        toy.things = [.. sprites];
        return Save(toy);
    }

    /// <summary>Loads a toy, and packs its sprites into pages of that many pixels on each side.</summary>
    private Toy LoadWithAtlas(byte[] body, int pageSize)
    {
        AtlassBuilder atlas = SpriteProvider.UniqueInstance.AtlassBuilder = new AtlassBuilder(pageSize, pageSize);
        try
        {
            return LoadToy(body);
        }
        finally
        {
            atlas.Complete();
            SpriteProvider.UniqueInstance.AtlassBuilder = null;
        }
    }
}
