using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

/// <summary>
/// Tests the fish's tails that people have in places under water. There, a tail takes the place of the legs, and its wearer floats above
/// the ground. Everybody is saved with legs, and gets a tail again when the place is loaded.
/// </summary>
public class FishTailTests() : PropTest(FurnishSeaBed)
{
    // How people fall in water. On land, they have the gravity of their own, and no drag.
    private const float GRAVITY_IN_WATER = 0.25f;
    private const float DRAG_IN_WATER = 2;

    private static void FurnishSeaBed(Stage room)
    {
        Flood();
        room.AddPerson(Cast.Mila, 150, 740);
        room.AddPerson(Cast.Zuri, 400, 740);
        room.AddPerson(Cast.Mum, 650, 740);
        room.AddPerson(Cast.Pia, 900, 740);
        room.AddFurniture("Bed", 1150, 740).AddBed(0, -60, length: 170).AddPerson(Cast.Jin);
    }

    /// <summary>The names of all tails in this place.</summary>
    private static string[] TailsHere => [.. All<CharacterFishTail>(includeInactive: true).Select(tail => tail.Name)];

    /// <summary>Makes the workbench, on which this test plays, a place under water. This lasts until the game is closed.</summary>
    private static void Flood()
    {
        CorvelleManager manager = ManagerRunner.Find<CorvelleManager>()!;
        manager.corvelleManagerData = Object.Clone(manager.corvelleManagerData!);
        manager.corvelleManagerData.underwaterRooms = [nameof(Workbench), SeaBed.Definition.Name];
    }

    [Fact]
    public void A_finger_finds_people_where_they_float_and_their_ring_opens_there()
    {
        CharacterController mum = Person("Mum");
        WaitSeconds(3);
        Vector2 chin = mum.Head!.Transform.PositionXY;
        float chinHeightOnLand = Board.Units(Cast.Mum.Kind.TorsoHeight);
        Assert.InRange(chin.Y - mum.Transform.Y, chinHeightOnLand + 0.5f, 3); // she floats at least half a unit above the ground

        Tap(chin + new Vector2(0, 0.9f)); // her forehead
        WaitSeconds(1);
        ContextMenu ring = Assert.Single(Scenes.FindComponents<ContextMenu>(), menu => menu.isOpen);
        Assert.InRange(ring.Transform.Y - mum.Transform.Y, 0.5f, 1.2f); // the ring floats as well
        AssertTrousersCannotBeTakenOff(ring);
    }

    [Fact]
    public void Everybody_is_saved_with_legs_and_swims_on_after_a_pause()
    {
        string[] tails = TailsHere;
        Assert.Equal(5, tails.Length); // one for each person
        Game.Pause(); // saves the place
        AssertOnLand(Person("Zuri"));
        Game.Resume();
        Tick(3);
        Assert.Equal(tails, TailsHere);
        Assert.DoesNotContain(All<CharacterController>(includeInactive: true), person => person.LegLeft!.GameObject.IsActiveSelf);
    }

    [Fact]
    public void Each_keeps_their_tail_until_it_is_changed_and_trousers_never_cover_it()
    {
        CorvelleManager manager = ManagerRunner.Find<CorvelleManager>()!;
        Assert.DoesNotContain(manager.GetUnusedTails(CharacterAge.Adult), tail => TailsHere.Contains(tail.Name));

        manager.EquipTail(Person("Mum"), "koi");
        manager.EquipTail(Person("Pia"), "baby-whale");
        string[] tails = TailsHere;
        Assert.Contains("koi", tails);

        // After a restart, the place has to be flooded again before it is entered.
        PlaceDefinition here = Here;
        RestartGame();
        AwaitAnyRoom();
        Flood();
        Enter(here);
        Assert.Equal(tails.Order(), TailsHere.Order());
        Assert.Equal(4, All<CharacterFishTail>().Count); // that of Jin, who sleeps, is inactive

        Outfit jeans = Person("Zuri").GetComponentsBelow<Outfit>().Single(worn => worn.isPants);
        Assert.All(jeans.torsoClone!, layer => Assert.False(layer.IsEnabled));
    }

    [Fact]
    public void Whoever_is_taken_out_of_the_sea_has_legs_again_and_whoever_comes_gets_a_tail()
    {
        Enter(SeaBed.Definition);
        Assert.NotEmpty(TailsHere);
        Person("Halvar").Name = "Traveller"; // by this name, the test finds the same person in both places
        RideTo(ShipDeck.Definition);
        CharacterController traveller = Person("Traveller");
        AssertOnLand(traveller);
        Assert.Null(traveller.GetComponentBelow<CharacterFishTail>(includeInactive: true));

        RideTo(SeaBed.Definition);
        Assert.NotNull(Person("Traveller").GetComponentBelow<CharacterFishTail>());

        void RideTo(PlaceDefinition to)
        {
            Carry(Toy("Traveller"), Part<Socket>("Diving bell/Seat"));
            Press(Part<Clickable>("Diving bell/Way on")).Up();
            AwaitRoom(to);
            WaitSeconds(1.5f);
        }
    }

    [Fact]
    public void Whoever_is_pulled_out_of_the_strip_swims_like_all_others_who_are_not_disturbed()
    {
        Enter(SeaBed.Definition);
        WaitSeconds(3);
        CharacterFishTail[] swimming = [.. All<CharacterFishTail>(includeInactive: true)];
        OpenPeopleStrip("Female Adult");
        WaitSeconds(3);
        Assert.All(swimming, tail => Assert.True(tail != null)); // nobody lost their tail when their picture was taken

        CharacterController guest = PullOutSomebodyFromElsewhere();
        Assert.NotNull(guest.GetComponentBelow<CharacterFishTail>());
        Assert.False(guest.LegLeft!.GameObject.IsActiveSelf);
        AssertFalls(guest, GRAVITY_IN_WATER, DRAG_IN_WATER);
        ContextMenu ring = guest.GetComponentBelow<ContextMenu>(includeInactive: true)!;
        AssertTrousersCannotBeTakenOff(ring);

        // After each change of clothes, the ring switches its buttons on or off. The one for trousers stays off.
        Socket clothes = guest.socketData.outfit!;
        clothes.TryToRemove(clothes.Elements.First(worn => !worn.GetComponent<Outfit>()!.isPants), drop: true);
        AssertTrousersCannotBeTakenOff(ring);

        LeaveAndComeBack();
        Enter(ShipDeck.Definition); // which is on land
        Assert.Empty(TailsHere);
    }

    /// <param name="ring">The buttons around somebody. With a tail, there are no trousers to take off.</param>
    private static void AssertTrousersCannotBeTakenOff(ContextMenu ring)
    {
        const int TROUSERS_BUTTON = 9;
        Assert.False(ring.modules[TROUSERS_BUTTON].enabled);
    }

    private static void AssertFalls(CharacterController person, float gravity, float drag)
    {
        Rigidbody2D body = person.GetComponent<Rigidbody2D>()!;
        Assert.Equal(gravity, body.GravityScale);
        Assert.Equal(drag, body.LinearDrag);
    }

    private static void AssertOnLand(CharacterController person)
    {
        Assert.True(person.LegLeft!.GameObject.IsActiveSelf && person.LegRight!.GameObject.IsActiveSelf);
        Assert.Equal(0, person.Transform.GetChild(0).LocalY); // the body doesn't float
        AssertFalls(person, person.GetComponent<Draggable>()!.gravityScale, drag: 0);
        Assert.All(person.GetComponentsBelow<Outfit>(), worn => Assert.All(worn.torsoClone ?? [], layer => Assert.True(layer.IsEnabled)));
    }

    /// <summary>Carries somebody who is in another place from the open strip of people into this one.</summary>
    private CharacterController PullOutSomebodyFromElsewhere()
    {
        Scene here = Person("Undine").GameObject.Scene;
        CharacterController guest = Scenes.FindComponents<MenuCharacterElement>()
            .First(picture => picture.character.GameObject.Scene != here).character;
        Vector2 picture = Find<MenuCharacterElement>($"Element: {guest.Name}").Transform.PositionXY;
        var middleOfView = new Vector2(Camera.Main!.Transform.X, 3);
        FingerDown(picture).MoveTo(picture + Vector2.UnitY).MoveTo(middleOfView, frames: 5).Rest(10).Up();
        WaitSeconds(3);
        return guest;
    }
}
