using Framework.UI;

namespace Core.Tests;

/// <summary>Tests the panel that makes the whole world new once a finger has held it long enough.</summary>
public class MenuResetTests : MenuTest
{
    private readonly List<string> _events = [];

    public MenuResetTests()
    {
        World.Menu.Room.menuPreset = MenuPreset.ResetOnly;
        GoTo(World.Menu);
        Panel.OnResetBegin += () => _events.Add("begin");
        Panel.OnResetInterrupted += () => _events.Add("over");
        Panel.OnResetEnd += () => _events.Add("end");
        Rooms.OnAfterReset += () => _events.Add("reset");
    }

    public enum EarlyEnd { LetGo, Hidden, Paused }

    private static MenuReset Panel => Menus.menuReset!;

    [Theory]
    [InlineData(EarlyEnd.LetGo)]
    [InlineData(EarlyEnd.Hidden)]
    [InlineData(EarlyEnd.Paused)]
    public void A_hold_that_ends_early_resets_nothing(EarlyEnd earlyEnd)
    {
        Finger finger = FingerDown(Panel.Transform.PositionXY);
        WaitSeconds(MenuScene.HOLD_SECONDS * 0.8f);
        Assert.InRange(Find<Image>("Ring").FillAmount, 0.7f, 0.9f);

        switch (earlyEnd)
        {
            case EarlyEnd.LetGo: finger.Up(); break;
            case EarlyEnd.Paused: PauseAndResume(); break;
            case EarlyEnd.Hidden:
                Menus.SaveAndHideAll();
                Menus.LoadMenusStates();
                break;
        }
        WaitSeconds(MenuScene.HOLD_SECONDS * 2);

        Assert.Equal(["begin", "over"], _events.Distinct());
        Assert.Equal(0, Find<Image>("Ring").FillAmount);
    }

    [Fact]
    public void A_whole_hold_resets_once_and_brings_the_main_menu_back()
    {
        FingerDown(Panel.Transform.PositionXY);
        WaitSeconds(MenuScene.HOLD_SECONDS * 3);

        Assert.Equal(["begin", "end", "over", "reset"], _events);
        Assert.Equal(World.Menu.Room, Rooms.CurrentRoom);
        Assert.True(Panel.GameObject.IsActiveSelf);
    }
}
