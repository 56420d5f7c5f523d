using Content;
using Content.Beauty;
using Framework.Custom;
using Framework.Extensions;
using Kind = Framework.Custom.TransferCharacterToSocket.CharacterType;

namespace Play;

/// <summary>Tests of a crib whose button brings a baby from any place of the world.</summary>
public class BeautyCribTests() : PropTest(FurnishRoom)
{
    private static Socket Crib => Part<Socket>("Crib/Bed");

    private static void FurnishRoom(Stage room)
    {
        room.AddCrib(640, 612);
        room.AddPerson(Cast.Dad, 160, 700).Carries(Cast.Pia);
        Person mila = room.AddPerson(Cast.Mila, 1100, 700);
        AddHider(room, mila.Controller);
    }

    /// <summary>Adds a part that takes a person out of the strip of people when it is tapped.</summary>
    private static void AddHider(Stage room, CharacterController person)
    {
        Piece hider = room.AddGroup("Hider");
        CharacterMenuHandler handler = hider.Add<CharacterMenuHandler>();
        hider.TouchArea(1300, 200, 90, 90).Pressed().Event.WireCall(() => handler.ShowCharacterInMenu(person, false));
    }

    [Fact]
    public void A_press_brings_one_baby_from_anywhere_and_leaves_the_others_where_they_live()
    {
        // Each press brings a baby by chance. It is next to impossible that all of these bring the same one.
        const int PRESSES = 12;

        HashSet<string> broughtBabies = [];
        for (int press = 0; press < PRESSES; press++)
        {
            Tap("Crib/crib-button");
            Tap("Crib/crib-button"); // does nothing, as the crib is taken
            CharacterController baby = Assert.Single(Crib.GetComponentsBelow<CharacterController>());
            Assert.Equal(CharacterAge.Baby, baby.age);
            Assert.Equal(0, TiltOf(baby));
            Assert.Equal(Crib.Transform.Y, baby.Head!.Transform.Y, precision: 2); // the chin is on the pillow

            broughtBabies.Add(baby.Name);
            Carry(Toy(baby.Name), 300 + 60 * broughtBabies.Count, 720); // onto the floor, in a row
        }
        Assert.True(broughtBabies.Count > 1);

        // Nobody is there twice, and nobody is lost.
        List<string> peopleHere = [.. All<CharacterController>().Select(person => person.Name)];
        LeaveAndComeBack();
        Assert.Equal(peopleHere.Order(), All<CharacterController>().Select(person => person.Name).Order());
        Assert.Equal(peopleHere.Distinct().Count(), peopleHere.Count);
    }

    [Fact]
    public void A_press_also_brings_one_of_those_whom_the_strip_shows_just_then()
    {
        RemoveEverybody();
        OpenPeopleStrip("Baby");
        WaitSeconds(3);
        Tap("Crib/crib-button");
        WaitSeconds(2);
        Assert.False(PeopleStrip.isOpen);
        Carry(Toy(Assert.Single(Crib.Elements).Name), 300, 720);
    }

    [Fact]
    public void Only_the_chosen_kinds_come()
    {
        const Kind NOBODY = 0;

        TransferCharacterToSocket stork = Part<TransferCharacterToSocket>("Crib");
        (Kind Kind, string? Name)[] whoComes =
        [
            (NOBODY, null),
            (Kind.teenMale, null), // there is no such person in the room
            (Kind.adultMale, "Dad"),
            (Kind.kidFemale, "Mila"),
        ];
        foreach ((Kind kind, string? name) in whoComes)
        {
            stork.selectedCharacterType = kind;
            Assert.Equal(name is not null, stork.GetRandomCharacterAndAddItToSocket());
            Assert.Equal(name, Crib.Elements.FirstOrDefault()?.Name);
            if (name is not null) Carry(Toy(name), 1000, 720);
        }
    }

    [Fact]
    public void Somebody_can_be_kept_out_of_the_strip()
    {
        int girls = Person("Mila").GetShareableCategory();
        PeopleStrip.Show(girls, force: true);
        Assert.Contains(Person("Mila"), PeopleStrip.GetLoadedCharacters);
        PeopleStrip.Hide(force: true);
        WaitSeconds(1);
        Tap("Hider");
        PeopleStrip.Show(girls, force: true);
        Assert.DoesNotContain(Person("Mila"), PeopleStrip.GetLoadedCharacters);
    }
}
