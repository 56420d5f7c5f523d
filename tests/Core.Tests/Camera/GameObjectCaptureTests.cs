namespace Core.Tests;

/// <summary><see cref="GameObjectCapture"/> takes a photograph of one object, with a camera that exists only for that moment.</summary>
public class GameObjectCaptureTests : GameTest
{
    [Fact]
    public void A_photograph_leaves_nothing_behind_and_its_subject_where_it_was()
    {
        GameObject subject = AddTeddy();

        Texture2D photograph = new GameObjectCapture().Capture(32, 16, subject);

        Assert.Equal(("photograph ofteddy", 32, 16), (photograph.Name, photograph.Width, photograph.Height));
        Assert.Equal(Vector2.One, subject.Transform.PositionXY);
        Assert.Empty(Resources.FindAll<RenderTexture>());
        Assert.Empty(Resources.FindAll<Camera>());
    }

    [Fact]
    public void A_photograph_that_cannot_be_read_back_leaves_no_texture_on_the_graphics_card_and_its_subject_where_it_was()
    {
        var graphics = new RecordingGraphics { FailsToRead = true };
        StartGame(new GameSetup { Graphics = graphics });
        GameObject subject = AddTeddy();

        Assert.Throws<IOException>(() => new GameObjectCapture().Capture(32, 16, subject));

        Assert.DoesNotContain(graphics.Textures.Values, texture => texture is { Width: 32, Height: 16 });
        Assert.Equal(Vector2.One, subject.Transform.PositionXY);
        Assert.Empty(Resources.FindAll<Camera>());
    }

    private static GameObject AddTeddy()
    {
        GameObject teddy = Things.AddObject("teddy", 1, 1);
        teddy.AddComponent<SpriteRenderer>().Sprite = Sprite.Create(new Texture2D(8, 8));
        return teddy;
    }
}
