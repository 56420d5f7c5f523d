namespace Content.Tests;

/// <summary>Tests the pictures of food that is partly eaten. The game makes them from the picture of the whole food.</summary>
public class BittenTests
{
    [Fact]
    public void Each_bite_leaves_less()
    {
        Picture[] foods = [Icons.Doughnut, Icons.Popcorn, Pictures.Plants.FruitLollipop1, Pictures.Cooking.Sandwich1];
        foreach (Picture food in foods)
        {
            int[] pixelsLeft = [.. BittenPictures.StagesOf(food).Select(picture => PaintedPixelsByRow(picture).Sum())];
            Assert.Equal(pixelsLeft.OrderDescending().Distinct(), pixelsLeft);
        }
    }

    [Fact]
    public void Teeth_leave_no_marks_on_jars_tins_boxes_and_bowls()
    {
        foreach (Picture vessel in new Picture[] { Icons.Jar, Icons.CannedFood, Icons.FrenchFries, Icons.IceCream })
        {
            bool[][] full = FindPaintedPixels(vessel);
            int rim = full.Length * 2 / 3; // the vessel's front is below this row, and the food above it
            Assert.All(BittenPictures.StagesOf(vessel), look => Assert.Equal(full[rim..], FindPaintedPixels(look)[rim..]));
        }
    }

    [Fact]
    public void The_tip_of_a_leaf_does_not_hang_in_the_air_once_the_rest_is_eaten()
    {
        int[] pixels = PaintedPixelsByRow(BittenPictures.StagesOf(Icons.Pineapple)[1]);
        int top = Array.FindIndex(pixels, row => row > 0);
        int bottom = Array.FindLastIndex(pixels, row => row > 0);
        Assert.DoesNotContain(0, pixels[top..bottom]); // no gap between the leaves and the fruit
    }

    [Fact]
    public void The_bone_of_a_drumstick_is_left_for_the_end()
    {
        Picture lastStage = BittenPictures.StagesOf(Pictures.Cooking.ChickenRaw)[^1];
        Assert.Contains(FindPaintedPixels(lastStage), row => row[^(row.Length / 8)..].Contains(true)); // the bone is at the right edge
    }

    private static int[] PaintedPixelsByRow(Picture picture) =>
        [.. FindPaintedPixels(picture).Select(row => row.Count(isPainted => isPainted))];

    /// <summary>Tells for each pixel of each row, from the top, whether something is painted there.</summary>
    private static bool[][] FindPaintedPixels(Picture picture)
    {
        const int PIXEL_BYTES = 4;
        const int ALPHA = 3; // the last byte of a pixel
        Texture2D size = picture.Value.Texture;
        byte[] pixels = new byte[size.Width * size.Height * PIXEL_BYTES];
        picture.Pixels.Paint(pixels, size.Width, size.Height);
        return [.. pixels.Chunk(size.Width * PIXEL_BYTES)
            .Select(row => row.Chunk(PIXEL_BYTES).Select(pixel => pixel[ALPHA] > 0).ToArray())];
    }
}
