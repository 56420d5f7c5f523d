using Framework.UI;

namespace Core.Tests;

public class MenuResetTests : MenuTest
{
    private readonly List<string> _heard = [];

    public MenuResetTests()
    {
        World.Menu.Room.menuPreset = MenuPreset.ResetOnly;
        GoTo(World.Menu);
        Panel.OnResetBegin += () => _heard.Add("begin");
        Panel.OnResetInterrupted += () => _heard.Add("over");
        Panel.OnResetEnd += () => _heard.Add("end");
        Rooms.OnAfterReset += () => _heard.Add("reset");
    }

    public enum Ending { LetGo, Hidden, Paused }

    private static MenuReset Panel => Menus.menuReset!;

    [Theory]
    [InlineData(Ending.LetGo)]
    [InlineData(Ending.Hidden)]
    [InlineData(Ending.Paused)]
    public void A_hold_that_ends_early_resets_nothing(Ending ending)
    {
        Finger finger = FingerDown(Panel.Transform.PositionXY);
        Pass(MenuScene.HOLD * 0.8f);
        Assert.InRange(Find<Image>("Ring").FillAmount, 0.7f, 0.9f);

        switch (ending)
        {
            case Ending.LetGo: finger.Up(); break;
            case Ending.Paused: PauseAndResume(); break;
            case Ending.Hidden:
                Menus.SaveAndHideAll();
                Menus.LoadMenusStates();
                break;
        }
        Pass(MenuScene.HOLD * 2);

        Assert.Equal(["begin", "over"], _heard.Distinct());
        Assert.Equal(0, Find<Image>("Ring").FillAmount);
    }

    [Fact]
    public void A_whole_hold_resets_once_and_brings_the_main_menu_back()
    {
        FingerDown(Panel.Transform.PositionXY);
        Pass(MenuScene.HOLD * 3);

        Assert.Equal(["begin", "end", "over", "reset"], _heard);
        Assert.Equal(World.Menu.Room, Rooms.CurrentRoom);
        Assert.True(Panel.GameObject.IsActiveSelf);
    }

    [Fact]
    public void Bubbles_rise_in_the_colour_of_their_screen_and_start_anew_with_it()
    {
        Image screen = Build(() =>
        {
            Image sheet = new GameObject("Screen").AddComponent<Image>();
            CorvelleLoadingScreenBubbles bubbles = sheet.GameObject.AddComponent<CorvelleLoadingScreenBubbles>();
            (bubbles.bubbleSample, bubbles.scale) = (new GameObject("Bubble").AddComponent<Image>(), new Vector2(0.5f, 1));
            bubbles.curve1 = bubbles.curve2 = AnimationCurve.Through((0, 0), (1, 1));
            return sheet;
        });
        screen.GameObject.IsActiveSelf = false;
        screen.GameObject.IsActiveSelf = true;
        screen.Color = screen.Color with { A = 0.3f };
        Pass(1.5f);

        List<Image> risen = FindAll<Image>("Bubble(Clone)");
        Assert.Equal(10, risen.Count);
        Assert.All(risen, bubble => Assert.True(bubble is { Transform: { Y: > 100, LocalScale.X: > 0.45f }, Color.A: 0.3f }));
    }
}
