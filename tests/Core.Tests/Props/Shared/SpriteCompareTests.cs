using Framework.Custom;

namespace Core.Tests;

/// <summary>Tests the comparison of pictures by which a cooking pot recognises its ingredients.</summary>
public class SpriteCompareTests : FrameworkTest
{
    [Theory]
    [InlineData(20, 2, true)] // the red spot is near a corner, and only the middle counts
    [InlineData(20, 11, false)] // the red spot is in the middle
    [InlineData(22, 2, false)] // the other picture is larger
    public void Two_pictures_match_in_size_and_in_the_colours_of_their_middle(int size, int spotAt, bool match)
    {
        StartNewWorld(() => new GameObject("Pot") { HideFlags = Object.NEVER_SAVE }.AddComponent<SpriteCompare>());
        SpriteCompare comparator = Find<SpriteCompare>("Pot");
        Sprite plain = NewPicture(20);
        Sprite other = NewPicture(size, spotAt);

        Assert.Equal(match, comparator.CompareDimensions(plain, other) && comparator.CompareColors(plain, other));
    }

    private static Sprite NewPicture(int size, int? spotAt = null)
    {
        var texture = new Texture2D(size, size);
        if (spotAt is { } at) texture.SetPixel(at, at, Color.Red);
        return Sprite.Create(texture);
    }
}
