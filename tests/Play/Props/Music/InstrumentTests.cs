using Content;
using Content.Household;
using Content.Music;
using Framework.Extensions;

namespace Play;

/// <summary>Tests toy instruments, which people play as soon as they are given one.</summary>
public class InstrumentTests : PeopleTest
{
    /// <summary>
    /// All toy instruments but the radio, which plays tunes instead of a sound of its own, and two other things that people use as soon as
    /// they get them.
    /// </summary>
    private static IEnumerable<ToyKind> ThingsToUse
    {
        get
        {
            IEnumerable<object?> instruments = typeof(ToyInstruments).GetFields().Select(constant => constant.GetValue(null));
            return instruments.OfType<ToyKind>().Except([ToyInstruments.Radio]).Concat([HouseholdThings.Camera, HouseholdThings.Bell]);
        }
    }

    [Fact]
    public void Whoever_is_given_an_instrument_or_a_camera_uses_it_at_once()
    {
        Socket hand = AddPerson(Cast.Kofi).socketData.handLeft!;
        List<string> wrong = []; // things that don't sound, or sound several times at once
        foreach (ToyKind kind in ThingsToUse)
        {
            Draggable toy = AddToy(() => kind.New());
            Hold(toy, hand.Transform.PositionXY).Rest(4).Up();
            int voices = CountVoices(kind.TapSounds[0]);
            if (voices != 1) wrong.Add($"{toy.Name}: {voices}");
            Object.DestroyNow(toy.GameObject);
            WaitSeconds(2); // until the sound has ended, which the next thing may have as well
        }
        Assert.Empty(wrong);
    }

    [Fact]
    public void Nobody_plays_by_themselves_as_a_room_opens_or_their_instrument_grows_back()
    {
        Enter(Club.Definition); // where Quincy holds a trumpet
        AssertStaysSilent(Sounds.ToyMusic.Trumpet, seconds: 1);
        LeaveAndComeBack();
        AssertStaysSilent(Sounds.ToyMusic.Trumpet, seconds: 1);

        Toy("trumpet").DestroyMe();
        Toy("trumpet").TryToRespawn(force: true);
        AssertStaysSilent(Sounds.ToyMusic.Trumpet, seconds: 1);
        Assert.Same(Person("Quincy").GameObject, Toy("trumpet").GetComponentAbove<CharacterController>()?.GameObject);
    }

    /// <summary>Returns how many times at once a sound plays at most in the next half second.</summary>
    private int CountVoices(SoundAsset sound)
    {
        int voices = 0;
        for (int frame = 0; frame < 15; frame++)
        {
            Tick();
            voices = Math.Max(voices, CountPlaying(sound));
        }
        return voices;
    }
}
