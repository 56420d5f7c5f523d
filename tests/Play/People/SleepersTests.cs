using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests how people look and sound while they sleep, and that all is as before when they wake up.</summary>
public class SleepersTests : PeopleTest
{
    [Fact]
    public void A_sleeper_lets_go_snores_with_the_chin_on_the_pillow_and_wakes_dressed_even_after_a_restart()
    {
        Socket bed = AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING);
        Carry(Person("Dad"), bed);
        AssertNear(bed.Transform.PositionXY, Person("Dad").Head!.Transform.PositionXY, within: 0.02f);
        Assert.False(Toy("closed-book").IsChildOf(Person("Dad"))); // he has let go of the book that he held

        Restart();
        CharacterController dad = Person("Dad");
        WaitUntil(() => CountPlaying(Sounds.Voice.Man.Snore) == 1, maxSeconds: 120);
        Assert.Contains("faces/eyes-closed", PicturesShownBy(dad));
        Assert.DoesNotContain("characters/man/torso", PicturesShownBy(dad)); // his body is under the blanket

        PutOnFloor(dad);
        Assert.Equal(0, CountPlaying(Sounds.Voice.Man.Snore));
        Assert.Contains("clothes/tee/torso", PicturesShownBy(dad));
        Assert.DoesNotContain("characters/man/vest", PicturesShownBy(dad));
        PressInRing(dad, "Shirt");
        Assert.Equal(["jeans"], ClothesOf(dad));
    }

    [Theory, InlineData(CharacterState.Sleeping), InlineData(CharacterState.SittingOnToilet)]
    public void A_noise_ends_on_getting_up_although_the_state_was_entered_twice(CharacterState state)
    {
        bool sleeps = state == CharacterState.Sleeping;
        SoundAsset noise = sleeps ? Sounds.Voice.Boy.Snore : Sounds.Body.Toot;
        CharacterController ollie = Person("Ollie");
        Carry(ollie, AddSocket(
            sleeps ? SocketTagValues.AREA_CHARACTER_SLEEPING : SocketTagValues.AREA_CHARACTER_SITTING_ON_TOILET));
        ollie.ChangeBodyState(state); // for the second time: the seat or bed has done so already
        WaitUntil(() => CountPlaying(noise) > 0, maxSeconds: 120);

        PutOnFloor(ollie);

        AssertStaysSilent(noise, seconds: 40);
    }

    [Fact]
    public void A_sleeper_shuts_a_laughing_mouth_and_laughs_again_on_waking()
    {
        CharacterController guest = AddPerson(Cast.Tilly with { Name = "Guest" });

        Carry(guest, AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING));
        Assert.Equal(["faces/mouth-outer-normal"], Mouth());

        PutOnFloor(guest);
        Assert.Equal(["faces/mouth-inner-laugh", "faces/mouth-outer-laugh"], Mouth());

        string[] Mouth() => [.. PicturesShownBy(guest).Where(picture => picture.Contains("mouth")).Order()];
    }

    [Fact]
    public void Lipstick_stays_on_in_bed()
    {
        CharacterController guest = AddPerson(Cast.Tilly with { Name = "Guest" });
        guest.FindOwn<CharacterFace>()!.SetMouthColor(Color.Blue);

        Carry(guest, AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING));

        Assert.Equal(Color.Blue, Assert.Single(guest.GetComponentsBelow<SpriteRenderer>(),
            picture => picture.Sprite == Pictures.Faces.MouthOuterNormal.Value).GetUnlitColor());
    }
}
