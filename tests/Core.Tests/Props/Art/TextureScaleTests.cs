using Framework.Extensions;

namespace Core.Tests.Props;

/// <summary>Tests the scaling of pictures. In the picture here, each pixel has its x as its red and its y as its green.</summary>
public class TextureScaleTests : GameTest
{
    [Theory, InlineData(40, 60), InlineData(13, 7), InlineData(1, 1), InlineData(150, 200)]
    public void Each_pixel_is_the_nearest_one_of_the_picture(int width, int height)
    {
        var picture = new Texture2D(100, 90);
        for (int y = 0; y < 90; y++)
        {
            for (int x = 0; x < 100; x++) picture.SetPixel(x, y, new ByteColor((byte)x, (byte)y, 0));
        }

        ByteColor[] scaled = TextureScale.PointScale(picture, width, height).GetPixels();

        Assert.Equal(width * height, scaled.Length);
        for (int i = 0; i < scaled.Length; i++)
            Assert.Equal((i % width * 100 / width, i / width * 90 / height), ((int)scaled[i].R, (int)scaled[i].G));
    }
}
