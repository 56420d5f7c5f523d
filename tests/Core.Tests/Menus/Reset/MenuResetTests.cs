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
        WaitSeconds(MenuScene.HOLD_SECONDS * 0.8f);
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
        WaitSeconds(MenuScene.HOLD_SECONDS * 2);

        Assert.Equal(["begin", "over"], _heard.Distinct());
        Assert.Equal(0, Find<Image>("Ring").FillAmount);
    }

    [Fact]
    public void A_whole_hold_resets_once_and_brings_the_main_menu_back()
    {
        FingerDown(Panel.Transform.PositionXY);
        WaitSeconds(MenuScene.HOLD_SECONDS * 3);

        Assert.Equal(["begin", "end", "over", "reset"], _heard);
        Assert.Equal(World.Menu.Room, Rooms.CurrentRoom);
        Assert.True(Panel.GameObject.IsActiveSelf);
    }
}
