using System.Runtime.CompilerServices;
using Content.Cooking;
using Content.Plants;

namespace Content.Tests;

public class BittenTests
{
    [Fact]
    public void Each_bite_leaves_less()
    {
        _ = Crop.Lollipops; // which declares how they are bitten
        foreach (Picture food in new Picture[] { Icons.Doughnut, Icons.Popcorn, Pictures.Plants.FruitLollipop1, Pictures.Cooking.Sandwich1 })
        {
            int[] left = [.. BittenPictures.StagesOf(food).Select(picture => PaintedRows(picture).Sum())];
            Assert.Equal(left.OrderDescending().Distinct(), left);
        }
    }

    [Fact]
    public void Teeth_leave_no_marks_on_jars_tins_boxes_and_bowls()
    {
        foreach (Picture vessel in new Picture[] { Icons.Jar, Icons.CannedFood, Icons.FrenchFries, Icons.IceCream })
        {
            bool[][] full = Drawn(vessel);
            int rim = full.Length * 2 / 3;
            Assert.All(BittenPictures.StagesOf(vessel), look => Assert.Equal(full[rim..], Drawn(look)[rim..]));
        }
    }

    [Fact]
    public void The_tip_of_a_leaf_does_not_hang_in_the_air_once_the_rest_is_eaten()
    {
        int[] rows = PaintedRows(BittenPictures.StagesOf(Icons.Pineapple)[1]);
        Assert.DoesNotContain(0, rows[Array.FindIndex(rows, row => row > 0)..Array.FindLastIndex(rows, row => row > 0)]);
    }

    [Fact]
    public void The_bone_of_a_drumstick_is_left_for_the_end()
    {
        RuntimeHelpers.RunClassConstructor(typeof(Meats).TypeHandle);
        Picture raw = Pictures.Cooking.ChickenRaw;
        Assert.Contains(Drawn(BittenPictures.StagesOf(raw)[^1]), row => row[^(row.Length / 8)..].Contains(true));
    }

    private static int[] PaintedRows(Picture picture) => [.. Drawn(picture).Select(row => row.Count(isDrawn => isDrawn))];

    /// <summary>Whether something is there, for each pixel of each row.</summary>
    private static bool[][] Drawn(Picture picture)
    {
        Texture2D size = picture.Value.Texture;
        byte[] pixels = new byte[size.Width * size.Height * 4];
        picture.Pixels.Paint(pixels, size.Width, size.Height);
        return [.. pixels.Chunk(size.Width * 4).Select(row => row.Chunk(4).Select(pixel => pixel[3] > 0).ToArray())];
    }
}
