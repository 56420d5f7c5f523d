using System.Runtime.CompilerServices;

namespace Engine.Tests;

/// <summary>Tests the pixels of textures: writing, reading, smaller levels, and how long the graphics card keeps them.</summary>
public class TextureTests : DrawingTest
{
    private static readonly ByteColor _red = new(255, 0, 0);
    private static readonly ByteColor _blue = new(0, 0, 255);

    [Fact]
    public void Pixels_count_from_the_lower_left_and_wrap_around_but_blocks_must_fit()
    {
        var texture = new Texture2D(3, 2);
        texture.SetPixels(new IntRect(1, 1, 2, 1), [_red, _blue]);

        Assert.Equal([default, default, default, default, _red, _blue], texture.GetPixels());
        Assert.Equal(Color.Blue, texture.GetPixel(-1, 3));
        Assert.Equal([default, _red], texture.GetPixels(new IntRect(1, 0, 1, 2)));
        Assert.Throws<ArgumentOutOfRangeException>(() => texture.GetPixels(new IntRect(2, 0, 2, 1)));
    }

    [Fact]
    public void What_is_written_shows_once_it_is_applied()
    {
        Texture2D texture = AddSprite().Sprite!.Texture;
        texture.SetPixel(0, 0, Color.Red);
        Assert.Equal(new ByteColor(255, 255, 255), DrawFrame().Single().Texture.Levels[0]);

        texture.Apply();
        Assert.Equal(_red, DrawFrame().Single().Texture.Levels[0]);
    }

    [Fact]
    public void The_colour_of_clear_pixels_does_not_leak_into_smaller_levels()
    {
        var texture = new Texture2D(2, 1, hasMips: true);
        texture.SetPixels([_red, new ByteColor(0, 255, 0, 0)]); // the second pixel is green, but clear
        texture.Apply();
        AddSprite(sprite: Sprite.Create(texture));

        Assert.Equal([_red, default, new ByteColor(128, 0, 0, 128)], DrawFrame().Single().Texture.Levels);
    }

    [Fact]
    public void Raw_data_holds_all_levels_and_too_little_is_refused()
    {
        Texture2D original = new(5, 2, hasMips: true);
        Texture2D copy = new(5, 2, hasMips: true);
        original.SetPixel(4, 1, Color.Red);
        byte[] data = original.GetRawData();

        copy.LoadRawData(data);

        Assert.Equal((10 + 2 + 1) * 4, data.Length); // levels of 5 × 2, 2 × 1 and 1 × 1 pixels, with 4 bytes each
        Assert.Equal(original.GetPixels(), copy.GetPixels());
        Assert.Throws<ArgumentException>(() => copy.LoadRawData(data.AsSpan(1)));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void An_unreadable_texture_is_read_through_a_copy_and_a_fresh_target_is_clear(bool hasWindow)
    {
        if (!hasWindow) StartGame(new GameSetup());
        var texture = new Texture2D(2, 1);
        ByteColor[] pixels = [_red, new(0, 255, 0, 128)];
        texture.SetPixels(pixels);
        texture.Apply(keepReadable: false);

        Assert.Throws<InvalidOperationException>(() => texture.GetPixel(0, 0));
        Assert.Equal(pixels, texture.ReadableCopy().GetPixels());
        Assert.Equal(new ByteColor[4 * 3], new RenderTexture(4, 3).ReadableCopy().GetPixels());
    }

    [Fact]
    public void Releasing_unused_assets_frees_the_pixels_of_a_texture_that_nothing_refers_to()
    {
        AddSprite();
        int before = Card.Textures.Count;
        MakeAndDropTexture();
        Assert.Equal(before + 1, Card.Textures.Count);

        GC.Collect();
        Resources.ReleaseUnused();
        Tick(2);

        Assert.Equal(before, Card.Textures.Count);
    }

    [Fact]
    public void Nothing_stays_on_the_card_after_the_game()
    {
        AddSprite();
        new RenderTexture(4, 4).Clear(Color.Red);
        Tick();

        Game.Dispose();

        Assert.Empty(Card.Textures);
    }

    // Not inlined, as the caller would then still hold the texture.
    [MethodImpl(MethodImplOptions.NoInlining)]
    private static void MakeAndDropTexture() => Square();
}
