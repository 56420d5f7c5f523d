using Content;
using Framework.Custom;
using Framework.Extensions;

namespace Play;

public class FishTailTests() : PropTest(UnderWater)
{
    private static void UnderWater(Stage room)
    {
        Flood();
        room.Person(Cast.Mila, 150, 740);
        room.Person(Cast.Zuri, 400, 740);
        room.Person(Cast.Mum, 650, 740);
        room.Person(Cast.Pia, 900, 740);
        room.Stand("Bed", 1150, 740).Bed(0, -60, length: 170).Person(Cast.Jin);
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
        CharacterController mum = Who("Mum");
        Pass(3);
        Vector2 face = mum.Head!.Transform.PositionXY;
        Assert.InRange(face.Y - mum.Transform.Y, Board.Units(Cast.Mum.Kind.TorsoHeight) + 0.5f, 3);
        Tap(face + new Vector2(0, 0.9f));
        Pass(1);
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
        AssertOnLand(Who("Zuri"));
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
        manager.EquipTail(Who("Mum"), "koi");
        manager.EquipTail(Who("Pia"), "baby-whale");
        string[] tails = TailsHere;
        Assert.Contains("koi", tails);

        PlaceDefinition here = Here;
        RestartGame();
        AwaitAnyRoom();
        Flood();
        Enter(here);
        Assert.Equal(tails.Order(), TailsHere.Order());
        Assert.Equal(4, All<CharacterFishTail>().Count); // a sleeper's is under the blanket
        Outfit jeans = Who("Zuri").GetComponentsBelow<Outfit>().Single(worn => worn.isPants);
        Assert.All(jeans.torsoClone!, layer => Assert.False(layer.IsEnabled));
    }

    [Fact]
    public void Whoever_is_carried_out_of_the_sea_has_legs_again_and_whoever_comes_gets_a_tail()
    {
        Enter(SeaBed.Definition);
        Assert.NotEmpty(TailsHere);
        Carry(ShipDeck.Definition);
        CharacterController mia = Who("Traveller");
        AssertOnLand(mia);
        Assert.Null(mia.GetComponentBelow<CharacterFishTail>(includeInactive: true));

        Carry(SeaBed.Definition);
        Assert.NotNull(Who("Traveller").GetComponentBelow<CharacterFishTail>());

        void Carry(PlaceDefinition to)
        {
            CharacterController traveller = All<CharacterController>().Find(person => person.Name == "Traveller")
                ?? All<CharacterController>().First(person => person.state == CharacterState.Standing && Reach.SpotOn(person.GetComponent<Draggable>()!) is not null);
            traveller.Name = "Traveller";
            Vector2 doorway = DoorTo(to).GetComponent<Zone>()!.zoneCollider.Bounds.Center.XY();
            Finger finger = Hold(traveller.GetComponent<Draggable>()!, doorway + new Vector2(3, 0));
            finger.MoveTo(Camera.Main!.ScreenToWorld(finger.Stroke.Position) - new Vector2(3, 0), frames: 5);
            AwaitRoom(to);
            finger.Up();
            Pass(2);
        }
    }

    private static void AssertOnLand(CharacterController person)
    {
        Assert.True(person.LegLeft!.GameObject.IsActiveSelf && person.LegRight!.GameObject.IsActiveSelf);
        Assert.Equal(0, person.Transform.GetChild(0).LocalY);
        Assert.Equal((person.GetComponent<Draggable>()!.gravityScale, 0), (person.GetComponent<Rigidbody2D>()!.GravityScale, person.GetComponent<Rigidbody2D>()!.LinearDrag));
        Assert.All(person.GetComponentsBelow<Outfit>(), worn => Assert.All(worn.torsoClone ?? [], layer => Assert.True(layer.IsEnabled)));
    }
}
