using Content;
using Content.Household;
using Content.Music;
using Framework.Extensions;

namespace Play;

public class InstrumentTests : PeopleTest
{
    [Fact]
    public void Whoever_is_given_an_instrument_or_a_camera_uses_it_at_once()
    {
        Socket hand = AddPerson(Cast.Kofi).socketData.handLeft!;
        List<string> silent = [];
        foreach (ToyKind kind in typeof(ToyInstruments).GetFields().Select(field => field.GetValue(null)).OfType<ToyKind>()
            .Except([ToyInstruments.Radio]).Concat([HouseholdThings.Camera, HouseholdThings.Bell]))
        {
            Draggable toy = AddToy(() => kind.New());
            Hold(toy, hand.Transform.PositionXY).Rest(4).Up();
            int voices = 0;
            for (int i = 0; i < 15; i++)
            {
                Tick();
                voices = Math.Max(voices, CountPlaying(kind.TapSounds[0]));
            }
            if (voices != 1) silent.Add($"{toy.Name}: {voices}");
            Object.DestroyNow(toy.GameObject);
            WaitSeconds(2); // others sound the same
        }
        Assert.Empty(silent);
    }

    [Fact]
    public void Nobody_plays_by_themselves_as_a_room_opens_or_their_instrument_grows_back()
    {
        Enter(Club.Definition);
        AssertStaysSilent(Sounds.ToyMusic.Trumpet, seconds: 1);
        LeaveAndComeBack();
        AssertStaysSilent(Sounds.ToyMusic.Trumpet, seconds: 1);

        Toy("trumpet").DestroyMe();
        Toy("trumpet").TryToRespawn(force: true);
        AssertStaysSilent(Sounds.ToyMusic.Trumpet, seconds: 1);
        Assert.Same(Person("Quincy").GameObject, Toy("trumpet").GetComponentAbove<CharacterController>()?.GameObject);
    }
}
