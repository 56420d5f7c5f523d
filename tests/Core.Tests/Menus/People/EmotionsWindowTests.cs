using Framework.Extensions;

namespace Core.Tests;

public class EmotionsWindowTests : FrameworkTest
{
    [Fact]
    public void The_emotions_window_grows_stays_and_goes_and_there_is_only_one()
    {
        EmotionsUI window = Build(BuildWindow);
        EmotionsUI second = Build(BuildWindow);
        CharacterFace face = Build(() => new GameObject("Face") { IsActiveSelf = false }.AddComponent<CharacterFace>());
        WaitSeconds(0.2f);
        Assert.True(second == null);

        var heard = new List<string>();
        window.WindowOpened += shown => heard.Add($"opened for {shown!.Name}");
        window.WindowClosed += _ => heard.Add("closed");
        window.OpenWindow(face);
        WaitSeconds(window.openTimer + window.autoClose - 0.2f);
        AssertNear(Vector2.One, window.mainPanel!.LocalScale.XY());
        WaitSeconds(window.openTimer + 0.5f);
        Assert.Equal(["opened for Face", "closed"], heard);
        Assert.False(window.mainPanel.GameObject.IsActiveSelf);
    }

    private static EmotionsUI BuildWindow()
    {
        var window = new GameObject("Window");
        _ = new GameObject("Panel", window.Transform);
        return window.AddComponent<EmotionsUI>();
    }
}
