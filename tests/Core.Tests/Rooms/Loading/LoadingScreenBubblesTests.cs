using Framework.UI;

namespace Core.Tests;

/// <summary>Tests the bubbles that rise on the sea game's loading screen.</summary>
public class LoadingScreenBubblesTests : FrameworkTest
{
    [Fact]
    public void Bubbles_rise_in_the_colour_of_their_screen_and_start_anew_with_it()
    {
        Image screen = Build(() =>
        {
            Image background = new GameObject("Screen").AddComponent<Image>();
            CorvelleLoadingScreenBubbles bubbles = background.GameObject.AddComponent<CorvelleLoadingScreenBubbles>();
            bubbles.bubbleSample = new GameObject("Bubble").AddComponent<Image>();
            bubbles.scale = new Vector2(0.5f, 1);
            bubbles.curve1 = bubbles.curve2 = AnimationCurve.Through((0, 0), (1, 1));
            return background;
        });
        screen.GameObject.IsActiveSelf = false;
        screen.GameObject.IsActiveSelf = true;
        screen.Color = screen.Color with { A = 0.3f };
        WaitSeconds(1.5f);

        List<Image> risen = FindAll<Image>("Bubble(Clone)");
        Assert.Equal(10, risen.Count);
        Assert.All(risen, bubble =>
        {
            Assert.True(bubble.Transform.Y > 100);
            Assert.True(bubble.Transform.LocalScale.X > 0.45f);
            Assert.Equal(0.3f, bubble.Color.A);
        });
    }
}
