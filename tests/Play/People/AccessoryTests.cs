using Content;
using Content.Animals;
using Content.Water;
using Framework.Extensions;

namespace Play;

/// <summary>Tests what people wear besides clothes: hats, glasses, scarves, gloves and shoes.</summary>
public class AccessoryTests : PeopleTest
{
    /// <param name="liesAbout">Whether the left boot lies on the floor. If not, Poppy wears it.</param>
    [Theory, InlineData(true), InlineData(false)]
    public void Whoever_is_given_a_shoe_puts_on_the_other_as_well_unless_somebody_has_it(bool liesAbout)
    {
        CharacterController max = AddPerson(Cast.Max);
        Draggable other = AddToy(Clothes.RainBoots.Left.Make, FREE_FLOOR_X - 320);
        if (!liesAbout) Carry(other, AddPerson(Cast.Poppy, FREE_FLOOR_X + 200).socketData.shoeLeft!);
        Carry(AddToy(Clothes.RainBoots.Right.Make), max.socketData.shoeRight!);
        WaitSeconds(1);
        Assert.Equal(liesAbout, max.socketData.shoeLeft!.HasElement(other.GetComponent<SocketHandlerBase>()!));
    }

    [Fact]
    public void Socks_are_seen_over_the_feet_of_a_babys_suit()
    {
        Draggable sock = AddToy(Clothes.Socks.Left.Make);
        Carry(sock, Person("Pia").socketData.shoeLeft!);
        SpriteRenderer foot = Person("Pia").GetComponentsBelow<SpriteRenderer>().First(part =>
            part.Sprite != null && Resources.PathOf(part.Sprite) == "Pictures/clothes/striped-suit/leg"); // also shows the foot
        Assert.True(sock.Transform.GetChild(0).GetRequiredComponent<SortingGroup>().SortingOrder > foot.SortingOrder);
    }

    [Fact]
    public void Hair_stays_flat_under_a_hat_while_another_is_held_over_it_and_taken_away()
    {
        Socket head = Person("Zuri").socketData.hat!;
        Carry(AddToy(Clothes.Helmet.Make), head);

        Finger finger = Hold(AddToy(Clothes.Cap.Make), head.Transform.PositionXY);
        Assert.Contains("hair/afro-safe", PicturesShownBy(Person("Zuri")));
        finger.MoveTo(head.Transform.PositionXY + new Vector2(3, 1), frames: 10).Rest();

        Assert.Contains("hair/afro-safe", PicturesShownBy(Person("Zuri")));
    }

    [Fact]
    public void What_a_sleeper_or_a_full_hand_is_given_to_wear_is_not_askew_once_they_are_up_and_it_is_empty()
    {
        CharacterController guest = AddPerson(Cast.Kofi with { Name = "Guest" });
        Draggable glasses = AddToy(Clothes.RoundGlasses.Make, 2900);
        Draggable glove = AddToy(Clothes.Glove.Make, 3100);
        Draggable drum = AddToy(() => Content.Toy.FromPicture(Icons.Drum, Stuff.Wood, height: 40));

        // The guest gets the glasses while asleep.
        Carry(guest, AddSocket(SocketTagValues.AREA_CHARACTER_SLEEPING));
        Carry(glasses, guest.socketData.face!);
        PutOnFloor(guest);

        // The guest gets the glove on a hand that holds the drum.
        Carry(drum, guest.socketData.handLeft!);
        Carry(glove, guest.socketData.gloveLeft!);
        Carry(drum, 2700, 740);

        Assert.Equal(0, TiltOf(glasses), tolerance: 1f);
        List<Gloves> gloves = guest.GetComponentsBelow<Gloves>();
        Assert.Equal(2, gloves.Count);
        Assert.All(gloves, worn => Assert.Equal(0, Maths.DeltaAngle(0, worn.Transform.LocalAngle), tolerance: 1f));
    }

    [Fact]
    public void A_scarf_is_hardly_wider_than_its_wearer_be_it_a_man_or_a_baby()
    {
        BodyKind[] kinds = [BodyKind.Man, BodyKind.Woman, BodyKind.TeenGirl, BodyKind.Girl, BodyKind.Boy, BodyKind.BabyBoy];
        Assert.All(kinds, kind =>
        {
            CharacterController guest = AddPerson(Cast.Kofi with { Name = "Guest", Kind = kind, Wears = [Clothes.Scarf] });
            float scarfWidth = Part<Draggable>("Guest/scarf").GetComponentBelow<SpriteRenderer>()!.Bounds.Size.X;
            float bodyWidth = Part<SpriteRenderer>("Guest/Torso").Bounds.Size.X;
            Assert.InRange(scarfWidth / bodyWidth, 1, 1.3f);
            Object.DestroyNow(guest.GameObject);
        });
    }

    [Theory, InlineData("Dad"), InlineData("Pia")]
    public void A_ring_buoy_is_put_on_by_whoever_gets_it_round_the_hips(string name)
    {
        Draggable buoy = AddToy(() => SwimRings.Buoy.New());
        Vector2 hips = Person(name).Transform.PositionXY;
        Vector2 fromMiddleToPivot = buoy.Transform.PositionXY - buoy.draggableCollider.Bounds.Center.XY();
        Carry(buoy, hips + fromMiddleToPivot);
        Assert.True(Person(name).socketData.neck!.IsHoldingMe(buoy.GameObject));
    }

    [Fact]
    public void Every_accessory_is_put_on_with_a_finger_and_can_be_pulled_off_again()
    {
        ManagerRunner.Find<DailyGiftManager>()!.enableDailyGifts = false; // or the popup with a gift would come during this long test
        CharacterController model = AddPerson(Cast.Kofi with { Name = "Guest" });
        foreach (Accessory piece in Clothes.All.SelectMany(each => each.Pieces).OfType<Accessory>())
        {
            Draggable toy = AddToy(piece.Make);
            Socket place = model.socketData.GetAllSockets().Single(socket => socket!.HasTag(piece.Place()))!;
            Carry(toy, place);
            if (piece == Clothes.Glove && model.socketData.gloveLeft!.IsHoldingMe(toy.GameObject))
                place = model.socketData.gloveLeft; // the glove fits either hand
            Assert.True(place.IsHoldingMe(toy.GameObject), piece.Name);

            CharacterHair hair = model.FindOwn<CharacterHair>()!;
            bool isHairFlat = hair.front!.Sprite == hair.safeSprite;
            bool coversHair = piece.IsHat && !piece.SitsOnHair;
            Assert.True(coversHair == isHairFlat, piece.Name);

            Hold(toy, model.Transform.PositionXY + new Vector2(-3, 3)).Up();
            Assert.Equal(0, place.Count);
            Object.DestroyNow(toy.GameObject);
        }
    }

    [Fact]
    public void A_finger_takes_off_what_it_touches_and_beside_it_lifts_the_wearer()
    {
        CharacterController guest = AddPerson(Cast.Kofi with { Name = "Guest" });
        AddToy(() => Pets.NewPet(Species.Dog, Pictures.Farm.BowTie), 3000);
        CharacterBase.SocketData places = guest.socketData;
        Carry(AddToy(Clothes.Headphones.Make), places.hat!);
        Carry(AddToy(Clothes.RoundGlasses.Make), places.face!);
        Carry(AddToy(Clothes.Scarf.Make), places.neck!);

        // Each thing that is worn, with a point on it and one beside it. These are pixels from the place where it is worn.
        (Socket Place, Vector2 OnThing, Vector2 OnWearer)[] cases =
        [
            (places.hat!, new(-84, 40), new(0, -20)), // the headphones
            (places.face!, new(27, 0), new(0, 26)), // the glasses
            (places.neck!, new(18, 40), new(-24, 44)), // the scarf
            (Part<Socket>("Dog/Collar place"), new(16, 20), default), // the dog's bow tie
        ];
        Assert.All(cases, worn =>
        {
            Assert.Same(worn.Place.Elements.Single()!.GetComponent<Draggable>(), TouchedAt(worn.Place, worn.OnThing));
            Assert.Same(worn.Place.GetComponentAbove<Draggable>(), TouchedAt(worn.Place, worn.OnWearer));
        });
    }

    [Theory, InlineData("Guest"), InlineData("Pia")]
    public void A_pull_at_the_face_mostly_lifts_who_wears_glasses_and_one_about_the_middle_of_a_lens_takes_them_off(string name)
    {
        const int TOUCHES = 12; // around a point, as no finger meets it exactly
        const float FINGER_SLIP = 12; // pixels from that point

        // Pixels from the middle of the face.
        var nose = new Vector2(0, 12);
        var lens = new Vector2(27, 0);

        AddPerson(Cast.Kofi with { Name = "Guest" });
        Socket face = Person(name).socketData.face!;
        IEnumerable<Accessory> glasses = Clothes.All.OfType<Accessory>().Where(piece => piece.Place() == SocketTagValues.CHARACTER_FACE);
        Assert.All(glasses, piece =>
        {
            Draggable worn = AddToy(piece.Make);
            Carry(worn, face);
            Assert.InRange(CountTouchesOf(worn, around: nose), 0, 5);
            Assert.InRange(CountTouchesOf(worn, around: lens), 9, TOUCHES);
            Object.DestroyNow(worn.GameObject);
        });

        int CountTouchesOf(Draggable worn, Vector2 around)
        {
            int count = 0;
            for (int i = 0; i < TOUCHES; i++)
            {
                Vector2 slip = FINGER_SLIP * Vectors.Direction(i * MathF.Tau / TOUCHES);
                if (ReferenceEquals(worn, TouchedAt(face, around + slip))) count++;
            }
            return count;
        }
    }

    /// <summary>Returns what a finger gets hold of near a place where something is worn.</summary>
    /// <param name="offset">In pixels from that place, to the right and down.</param>
    private static IInput? TouchedAt(Socket place, Vector2 offset) =>
        ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(place.Transform.ToWorld(Board.Offset(offset.X, offset.Y)));
}
