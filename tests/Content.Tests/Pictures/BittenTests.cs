using Content.Plants;

namespace Content.Tests;

public class BittenTests
{
    [Fact]
    public void Each_bite_leaves_less()
    {
        _ = Crop.Lollipops; // which declares how they are bitten
        foreach (Picture food in (Picture[])[Icons.Doughnut, Pictures.Plants.FruitLollipop1, Pictures.Cooking.Sandwich1])
        {
            int[] left = [.. Bitten.PicturesOf(food).Select(picture => PaintedRows(picture).Sum())];
            Assert.Equal(left.OrderDescending().Distinct(), left);
        }
    }

    /// <summary>How many pixels are drawn in each row.</summary>
    private static int[] PaintedRows(Picture picture)
    {
        Texture2D size = picture.Value.Texture;
        byte[] pixels = new byte[size.Width * size.Height * 4];
        picture.Pixels.Paint(pixels, size.Width, size.Height);
        return [.. pixels.Chunk(size.Width * 4).Select(row => row.Chunk(4).Count(pixel => pixel[3] > 0))];
    }
}
