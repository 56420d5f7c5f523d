/*
 * Tests how the ambients of a room shift the darkness that the light controller works with, where
 * 0 is day and 1 is night. One test asks the controller for that number, one sees it in the colour
 * of a lit sprite, and one checks that a room's value still counts once the room was left. The
 * game starts by day, so night needs a call of SwapDayAndNight first.
 */
using Framework.Extensions;
using static Core.Tests.Things;

namespace Core.Tests;

/// <summary>
/// A <see cref="FlatLightAmbient"/> makes a whole indoor room lighter or darker, as a ceiling lamp or drawn curtains do. An amount of 1
/// turns night into day, and -1 turns day into night.
/// </summary>
public class AmbientTests : EnvironmentTest
{
    /// <summary>
    /// Darkening is added first and stops at 1, and only then lightening is taken off: 0.8 + 0.5 is
    /// cut to 1, and 1 - 0.2 gives 0.8. The other way round, 0.6 + 0.5 would end at 1.
    /// </summary>
    [Theory]
    [InlineData(true, true, 0.8f)]
    [InlineData(false, true, 0.6f)]
    [InlineData(true, false, 1f)]
    public void Shade_counts_before_lamps(bool allowDarkening, bool allowLightening, float darkness)
    {
        StartNewWorld(() =>
        {
            AddAmbient(0.2f);
            AddAmbient(-0.5f);
        });
        Light.allowDarkening = allowDarkening;
        Light.allowLightening = allowLightening;

        Assert.Equal(darkness, Light.GetRealAmbientAmount(0.8f), 1e-5f);
    }

    [Fact]
    public void The_ceiling_lamp_turns_night_into_day_until_it_is_switched_off()
    {
        StartNewWorld(() =>
        {
            AddAmbient(1);
            AddLitSprite();
        });
        SwapDayAndNight();
        Assert.Equal(Peach, Find<SpriteRenderer>().Color);

        Find<FlatLightAmbient>().Toggle();
        Tick();
        AssertNear(Peach * NightIndoors, Find<SpriteRenderer>().Color);

        LeaveAndComeBack();
        Assert.False(Find<FlatLightAmbient>().IsEnabled);
    }

    [Fact]
    public void A_room_that_was_left_dark_is_dark_from_outside()
    {
        StartNewWorld(home: () => AddAmbient(-0.75f), outside: () =>
        {
            var view = AddPeachSprite(AddObject("View", 0, 0)).GameObject.AddComponent<FlatLightRoomAmbientOverider>();
            view.room = World.Home.Room;
            view.roomName = "Nowhere"; // the room that is given counts, and not this name

            FlatLightRoomAmbientHandler window = AddLitSprite().GameObject.AddComponent<FlatLightRoomAmbientHandler>();
            window.roomName = World.Home.Room.Name;
            window.flatLightReceivers = [window.GetRequiredComponent<FlatLightReceiver>()];
        });

        GoOutside();

        // By day the darkness is 0 + 0.75, so white goes three quarters of the way to 0.5, which
        // is 0.625. This replaces the peach of the sprite and isn't multiplied with it.
        AssertNear(Color.Lerp(Color.White, NightIndoors, 0.75f), Find<SpriteRenderer>("View").Color);
        Assert.Equal(0.25f, Find<FlatLightReceiver>().SelfLight);
    }

    private static void AddAmbient(float amount) => new GameObject("Ambient").AddComponent<FlatLightAmbient>().amount = amount;
}
