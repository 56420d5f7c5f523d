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

    [Fact]
    public void The_tip_of_a_leaf_does_not_hang_in_the_air_once_the_rest_is_eaten()
    {
        int[] rows = PaintedRows(Bitten.PicturesOf(Icons.Pineapple)[1]);
        Assert.DoesNotContain(0, rows[Array.FindIndex(rows, row => row > 0)..Array.FindLastIndex(rows, row => row > 0)]);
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
