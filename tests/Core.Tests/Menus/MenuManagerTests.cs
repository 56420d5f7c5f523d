using Framework.Extensions;
using Framework.UI;
using static Core.Tests.MenuScene;

namespace Core.Tests;

/// <summary>Tests which menus each room shows, and what the buttons of the main menu do.</summary>
public class MenuManagerTests : MenuTest
{
    private static bool IsMusicPlaying =>
        FindAll<AudioSource>().Exists(source => source is { IsPlaying: true, Clip.Name: "music" });

    private static Image PhoneButton => Menus.menuMain!.phoneSystemButton!.GetRequiredComponent<Image>();

    [Theory]
    [InlineData(MenuPreset.GamePlay, true, true, false)]
    [InlineData(MenuPreset.OptionsOnly, true, false, false)]
    [InlineData(MenuPreset.ResetOnly, false, false, true)]
    [InlineData(MenuPreset.Disabled, false, false, false)]
    public void A_room_shows_the_menus_of_its_preset(MenuPreset preset, bool hasMainMenu, bool unfolds, bool hasReset)
    {
        ToggleStrip(WOMEN);
        World.Outside.Room.menuPreset = preset;
        GoTo(World.Outside);
        PauseAndResume();
        WaitSeconds(0.5f);
        Menus.menuMain!.Open();
        WaitSeconds(0.5f);

        Assert.Equal(
            (hasMainMenu, unfolds, hasReset),
            (Menus.menuMain.GameObject.IsActiveSelf, Menus.menuMain.IsOpen, Menus.menuReset!.GameObject.IsActiveSelf));
        Assert.False(Strip.isOpen);
    }

    [Fact]
    public void The_menu_hides_while_the_camera_travels_and_comes_back_folded()
    {
        OpenMainMenu();
        Rooms.GameCameraController.TweenCamera(20, sendEvents: true, duration: 0.5f);
        Assert.False(Menus.menuMain!.GameObject.IsActiveSelf);
        WaitSeconds(1);
        Assert.True(Menus.menuMain.GameObject.IsActiveSelf);
        Assert.False(Menus.menuMain.IsOpen);
    }

    [Fact]
    public void The_way_back_leads_to_the_entrance_and_is_not_offered_there()
    {
        OpenMainMenu();
        string[] categories = [$"Button {MEN}", $"Button {WOMEN}", $"Button {FAVOURITES}"];
        Assert.Equal([.. categories, ENTRANCE_BUTTON, MAIN_MENU_BUTTON, PHONE_BUTTON, UNFOLD_BUTTON], ShownButtons());
        TapButton(ENTRANCE_BUTTON);
        AwaitRoom(World.Outside);

        OpenMainMenu();
        Assert.DoesNotContain(ENTRANCE_BUTTON, ShownButtons());
        TapButton(MAIN_MENU_BUTTON);
        AwaitRoom(World.Menu);
    }

    [Fact]
    public void The_music_belongs_to_the_main_menu_even_for_a_child_who_turns_back_at_once()
    {
        WaitSeconds(1.2f);
        Assert.False(IsMusicPlaying);

        GoTo(World.Menu);
        GoTo(World.Home);
        Assert.True(IsMusicPlaying); // it fades out
        GoTo(World.Menu);
        WaitSeconds(2);
        Assert.True(IsMusicPlaying);
    }

    [Fact]
    public void The_phone_button_rings_until_it_is_used_and_is_dimmed_while_a_task_waits()
    {
        Saves.ShowMainMenuPhoneNotification = true;
        GoTo(World.Outside);
        Assert.Equal("ringing", PhoneButton.Sprite!.Name);

        OpenMainMenu();
        TapButton(PHONE_BUTTON);
        Assert.Equal((true, "phone"), (Find<PhoneUI>().IsVisible, PhoneButton.Sprite.Name));
        Assert.False(Saves.ShowMainMenuPhoneNotification);
        TapButton(PHONE_BUTTON);
        WaitSeconds(0.5f);
        Assert.False(Find<PhoneUI>().IsVisible);

        Saves.SetQueuedTaskId("taxi");
        GoTo(World.Home);
        OpenMainMenu();
        TapButton(PHONE_BUTTON);
        Assert.Equal((false, 0.5f), (Find<PhoneUI>().IsVisible, PhoneButton.Color.A));
    }

    [Fact]
    public void Props_hear_of_the_strip_through_their_wiring()
    {
        GameObject lamp = Build(() =>
        {
            var lampInRoom = new GameObject("Lamp") { IsActiveSelf = false };
            var module = new ManagerEvents.MenuModule { type = ManagerEvents.MenuModule.Type.Character };
            module.characterMenuIndex = WOMEN;
            module.events1 = new FrameworkEvent().WireSet(() => lampInRoom.IsActiveSelf, true);
            new GameObject("Events").AddComponent<ManagerEvents>().menuModules = [module];
            return lampInRoom;
        });
        ToggleStrip(MEN);
        Assert.False(lamp.IsActiveSelf);
        ToggleStrip(WOMEN);
        Assert.True(lamp.IsActiveSelf);
    }

    private static string[] ShownButtons() =>
        [.. Menus.menuMain!.GetComponentsBelow<ContextMenuUIButton>().Select(button => button.Name)];

    private void OpenMainMenu()
    {
        WaitSeconds(0.5f);
        TapButton(UNFOLD_BUTTON);
        Assert.True(Menus.menuMain!.IsOpen);
    }
}
