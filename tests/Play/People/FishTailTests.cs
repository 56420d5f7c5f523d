using Content;
using Framework.Custom;
using Framework.Extensions;
using Framework.UI;

namespace Play;

public class FishTailTests() : PropTest(UnderWater)
{
    private static void UnderWater(Stage room)
    {
        Flood();
        room.AddPerson(Cast.Mila, 150, 740);
        room.AddPerson(Cast.Zuri, 400, 740);
        room.AddPerson(Cast.Mum, 650, 740);
        room.AddPerson(Cast.Pia, 900, 740);
        room.AddFurniture("Bed", 1150, 740).AddBed(0, -60, length: 170).AddPerson(Cast.Jin);
    }

    private static string[] TailsHere => [.. All<CharacterFishTail>(includeInactive: true).Select(tail => tail.Name)];

    // There the workbench counts as a place under water, until the game is closed.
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
        Vector2 face = mum.Head!.Transform.PositionXY;
        Assert.InRange(face.Y - mum.Transform.Y, Board.Units(Cast.Mum.Kind.TorsoHeight) + 0.5f, 3);
        Tap(face + new Vector2(0, 0.9f));
        WaitSeconds(1);
        ContextMenu ring = Assert.Single(Scenes.FindComponents<ContextMenu>(), menu => menu.isOpen);
        Assert.InRange(ring.Transform.Y - mum.Transform.Y, 0.5f, 1.2f);
        Assert.False(ring.modules[9].enabled); // there are no trousers to take off
    }

    [Fact]
    public void Everybody_is_saved_with_legs_and_swims_on_after_a_pause()
    {
        string[] tails = TailsHere;
        Assert.Equal(5, tails.Length);
        Game.Pause();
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

        PlaceDefinition here = Here;
        RestartGame();
        AwaitAnyRoom();
        Flood();
        Enter(here);
        Assert.Equal(tails.Order(), TailsHere.Order());
        Assert.Equal(4, All<CharacterFishTail>().Count); // a sleeper's is under the blanket
        Outfit jeans = Person("Zuri").GetComponentsBelow<Outfit>().Single(worn => worn.isPants);
        Assert.All(jeans.torsoClone!, layer => Assert.False(layer.IsEnabled));
    }

    [Fact]
    public void Whoever_is_taken_out_of_the_sea_has_legs_again_and_whoever_comes_gets_a_tail()
    {
        Enter(SeaBed.Definition);
        Assert.NotEmpty(TailsHere);
        RideTo(ShipDeck.Definition);
        CharacterController mia = Person("Traveller");
        AssertOnLand(mia);
        Assert.Null(mia.GetComponentBelow<CharacterFishTail>(includeInactive: true));

        RideTo(SeaBed.Definition);
        Assert.NotNull(Person("Traveller").GetComponentBelow<CharacterFishTail>());

        void RideTo(PlaceDefinition to)
        {
            CharacterController traveller = All<CharacterController>().Find(person => person.Name == "Traveller") ?? Person("Halvar");
            traveller.Name = "Traveller";
            Carry(traveller.GetComponent<Draggable>()!, Part<Socket>("Diving bell/Seat"));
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
        Assert.All(swimming, tail => Assert.True(tail != null));

        CharacterController guest = Scenes.FindComponents<MenuCharacterElement>()
            .First(picture => picture.character.GameObject.Scene != Person("Undine").GameObject.Scene).character;
        Vector2 picture = Find<MenuCharacterElement>($"Element: {guest.Name}").Transform.PositionXY;
        FingerDown(picture).MoveTo(picture + Vector2.UnitY).MoveTo(new Vector2(Camera.Main!.Transform.X, 3), frames: 5).Rest(10).Up();
        WaitSeconds(3);

        Assert.NotNull(guest.GetComponentBelow<CharacterFishTail>());
        Assert.False(guest.LegLeft!.GameObject.IsActiveSelf);
        Assert.Equal((0.25f, 2), (guest.GetComponent<Rigidbody2D>()!.GravityScale, guest.GetComponent<Rigidbody2D>()!.LinearDrag));
        ContextMenu ring = guest.GetComponentBelow<ContextMenu>(includeInactive: true)!;
        Assert.False(ring.modules[9].enabled);
        guest.socketData.outfit!.TryToRemove(
            guest.socketData.outfit.Elements.First(worn => !worn.GetComponent<Outfit>()!.isPants), drop: true);
        Assert.False(ring.modules[9].enabled);

        LeaveAndComeBack();
        Enter(ShipDeck.Definition);
        Assert.Empty(TailsHere);
    }

    private static void AssertOnLand(CharacterController person)
    {
        Assert.True(person.LegLeft!.GameObject.IsActiveSelf && person.LegRight!.GameObject.IsActiveSelf);
        Assert.Equal(0, person.Transform.GetChild(0).LocalY);
        Assert.Equal(
            (person.GetComponent<Draggable>()!.gravityScale, 0),
            (person.GetComponent<Rigidbody2D>()!.GravityScale, person.GetComponent<Rigidbody2D>()!.LinearDrag));
        Assert.All(person.GetComponentsBelow<Outfit>(), worn => Assert.All(worn.torsoClone ?? [], layer => Assert.True(layer.IsEnabled)));
    }
}
