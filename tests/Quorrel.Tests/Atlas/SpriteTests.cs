namespace Quorrel.Tests;

public class SpriteTests : LibraryTest
{
    private const FreeRectChoiceHeuristic BEST_AREA = FreeRectChoiceHeuristic.RectBestAreaFit;
    private const GuillotineSplitHeuristic LEAST_AREA = GuillotineSplitHeuristic.SplitMinimizeArea;

    [Fact]
    public void The_packer_splits_as_the_heuristic_says_and_never_overlaps()
    {
        var packer = new GuillotinePacker(2048, 2048);
        List<IntRect> placed = [packer.Insert(104, 54, BEST_AREA, LEAST_AREA)];
        Assert.Equal(new IntRect(0, 0, 104, 54), placed[0]);
        Assert.Equal([new IntRect(0, 54, 2048, 1994), new IntRect(104, 0, 1944, 54)], packer.FreeRectangles);

        var random = new Random(1);
        while (packer.Insert(random.Next(1, 400), random.Next(1, 400), BEST_AREA, LEAST_AREA) is { Height: > 0 } next)
        {
            Assert.DoesNotContain(placed, other =>
                next.X < other.X + other.Width && other.X < next.X + next.Width &&
                next.Y < other.Y + other.Height && other.Y < next.Y + next.Height);
            placed.Add(next);
        }
        Assert.Equal(2048 * 2048, placed.Concat(packer.FreeRectangles).Sum(rect => rect.Width * rect.Height));
    }

    [Fact]
    public void Another_app_packs_small_sprites_cuts_big_ones_and_saves_them_unchanged()
    {
        byte[] body = SaveToyWith(Shipped("small", 100, 50), Shipped("other", 30, 30), Shipped("big", 513, 10));
        SwitchApp();

        Toy toy = LoadWithAtlas(body, pageSize: 2048);

        Sprite[] sprites = [.. toy.things!.Cast<Sprite>()];
        Assert.Equal(["RuntimeGeneratedAtlass", "RuntimeGeneratedAtlass", "big"], sprites.Select(sprite => sprite.Texture.Name));
        Assert.Same(sprites[0].Texture, sprites[1].Texture);
        Assert.Equal(("small", new Rect(2, 2, 100, 50)), (sprites[0].Name, sprites[0].Rect));
        Assert.Equal(new Vector2(25, 25), sprites[0].Pivot);
        Assert.Equal(body, Save(toy));
        Assert.Equal(toy.things!, LoadToy(body).things!);
    }

    [Fact]
    public void A_full_page_is_followed_by_a_new_one()
    {
        byte[] body = SaveToyWith(Shipped("first", 100, 100), Shipped("second", 100, 100));
        SwitchApp();
        Assert.Equal(2, LoadWithAtlas(body, pageSize: 104).things!.Cast<Sprite>().DistinctBy(sprite => sprite.Texture).Count());
    }

    [Fact]
    public void A_picture_that_an_update_made_smaller_is_shown_from_its_old_copy_at_its_new_size()
    {
        Shipped("poster", 3000, 75);
        SwitchApp();
        byte[] body = SaveToyWith(Shipped("poster", 400, 10));
        SwitchApp();

        var poster = (Sprite)Assert.Single(LoadWithAtlas(body, pageSize: 2048).things!)!;
        Assert.Equal((3000, new Vector3(4, 0.1f, 0)), (poster.Texture.Width, poster.Bounds.Size));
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

    private Sprite Shipped(string name, int width, int height)
    {
        var sprite = Sprite.Create(Picture(name, width, height), new Rect(0, 0, width, height), new Vector2(0.25f, 0.5f));
        Database.LoadContainerDatas(ContainerOf((sprite.Texture, name.GetInt32Hash()), (sprite, ~name.GetInt32Hash())));
        return sprite;
    }

    private byte[] SaveToyWith(params Sprite[] sprites)
    {
        Toy toy = NewToy("toy");
        toy.things = [.. sprites];
        return Save(toy);
    }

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
