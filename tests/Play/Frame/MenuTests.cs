using Content;
using Framework.Extensions;
using Framework.UI;

namespace Play;

public class MenuTests() : PlaceTest(LivingRoom.Definition)
{
    private static MenuManager Menus => ManagerRunner.Find<MenuManager>()!;

    private static EnvironmentManager Sky => ManagerRunner.Find<EnvironmentManager>()!;

    [Theory]
    [InlineData(1024, 768)]
    [InlineData(2520, 1080)]
    public void A_finger_reaches_every_button_but_the_phones_and_none_lies_under_the_strip(int width, int height)
    {
        Screen.Resize(width, height);
        Choose("Toggle", "Girls");
        Assert.True(Menus.menuCharacter!.isOpen);

        List<ContextMenuUIButton> buttons = Menus.menuMain!.GetComponentsBelow<ContextMenuUIButton>();
        Assert.Equal(14, buttons.Count); // with the toggle
        Assert.DoesNotContain(Menus.menuMain.phoneSystemButton, buttons);
        foreach (ContextMenuUIButton button in buttons)
        {
            Assert.Equal(button.GameObject, UserInterface.HitAt(Camera.Main!.WorldToScreen(button.Transform.Position).XY())?.GameObject);
            Assert.True(((RectTransform)button.Transform).WorldRect.Min.Y > Menus.menuCharacter.Transform.Y, button.Name);
        }

        // It covers all that the sunken camera sees below the room.
        Assert.InRange(Menus.menuCharacter.Transform.Y, 0, 0.1f);
    }

    [Fact]
    public void Hour_and_weather_change_with_their_pictures()
    {
        Choose("Toggle", "Day and night", "Weather");
        Assert.Equal((false, WeatherState.rain), (Sky.isDaytime, Sky.weatherState));

        Restart();
        Assert.Equal(Pictures.Ui.ButtonDay.Value, Menus.menuMain!.dayNightButton!.GetRequiredComponent<Image>().Sprite);
        Assert.Equal(Pictures.Ui.ButtonRain.Value, Menus.menuMain.weatherButton!.GetRequiredComponent<Image>().Sprite);
    }

    [Fact]
    public void The_reset_button_fills_with_water_in_its_other_form()
    {
        GoTo(MainMenu.Definition);
        Menus.menuManagerData.SetupResetMenu(Menus.menuReset, ResetPanel.WaterButton);
        Transform water = ((MenuResetButtonCorvelle)Assert.Single(Menus.menuReset!.GetComponentsBelow<MenuResetButton>())).water;

        Finger finger = FingerDown(Menus.menuReset.Transform.PositionXY);
        Pass(ResetPanel.HOLD / 2);
        Assert.InRange(water.LocalY, -20, -1);
        finger.Up();
        Pass(0.2f);
        Assert.Equal(MenuResetButtonCorvelle.LOW_WATER, water.LocalY);
    }

    private void Choose(params string[] buttons)
    {
        Pass(0.5f);
        foreach (string name in buttons)
        {
            Tap(Find<ContextMenuUIButton>(name).Transform.PositionXY);
            Pass(1.2f);
        }
    }
}
