using Content;
using Content.Vehicles;
using Framework.Custom;
using Framework.Extensions;
using static SocketTagValues;

namespace Play;

/// <summary>Children look for faces. However full a place is, it shows those of all who sit or stand where it offers that.</summary>
public class FaceTests : PeopleTest
{
    private const float ENOUGH = 0.55f; // of a face
    private const float SETTLES_IN = 0.5f; // seconds

    // They take the seats in turn: much hair beside much hair, and tall people on either side of small ones.
    private static readonly CastMember[][] _companies =
    [
        [Cast.Mum with { Hair = HairStyle.Afro }, Cast.Dad, Cast.Edith],
        [Cast.Mum with { Hair = HairStyle.Afro }, Cast.Tilly, Cast.Bo],
        [Cast.Tilly, Cast.Dad],
        [Cast.Bo],
    ];

    public static TheoryData<string> Vehicles =>
        [Taxis.Task.Id, Ambulances.Task.Id, Buses.Task.Id, FireEngines.Task.Id, PizzaCars.Task.Id, Sleighs.Task.Id];

    private static readonly Color _marked = Color.Hex(0x010203);

    private readonly RecordingGraphics _card = new() { IsRecording = false };

    public FaceTests() : base(null) => StartGame(Game.Setup with { Graphics = _card });

    [Theory, MemberData(nameof(EveryPlace))]
    public void Everybody_who_has_a_place_shows_their_face(string name)
    {
        Enter(name);
        AssertFacesShow(All<Socket>());
    }

    [Theory, MemberData(nameof(Vehicles))]
    public void So_does_everybody_in_a_called_vehicle(string task)
    {
        Enter(Street.Definition);
        var vehicle = (ShareableVehicleTask)ManagerRunner.Find<PhoneSystemManager>()!.StartTask(task, "")!;
        WaitUntil(() => vehicle.VehicleState == ShareableVehicleTaskBase.State.Wait);
        AssertFacesShow(vehicle.GetComponentsBelow<Socket>());
    }

    [Theory, InlineData("Roof"), InlineData("Mountain")]
    public void Whoever_finds_the_cable_car_full_hides_nobody_in_it(string name)
    {
        Enter(name);
        RemoveEverybody();
        Socket[] seats = [.. Part<Transform>("Gondola/Seats").GetComponentsBelow<Socket>().Where(IsOffered)];
        CharacterController[] riders = [AddPerson(Cast.Mum), AddPerson(Cast.Dad)];
        foreach ((Socket seat, CharacterController rider) in seats.Zip(riders)) seat.HoldMe(rider.GameObject);
        Camera camera = AddCamera();
        foreach (Socket seat in seats)
        {
            Carry(AddPerson(Cast.Edith, Board.Pixels(seat.Transform.X - Here.Place.LeftEnd) - 250), seat);
            Assert.All(riders, rider => Assert.InRange(ShareSeen(rider, camera), ENOUGH, 1));
        }
    }

    [Theory]
    [InlineData("LivingRoom")] // signposts stand beside its doors
    [InlineData("FairyGarden")]
    [InlineData("Ballroom")] // banisters take no touches
    [InlineData("Shop")]
    [InlineData("Campsite")]
    public void Whoever_arrives_comes_to_stand_behind_nothing(string name)
    {
        CastMember[][] companies = [[Cast.Dad, Cast.Edith, Cast.Kofi], [Cast.Kofi, Cast.Tilly, Cast.Bo, Cast.Dad]];
        Enter(name);
        RemoveEverybody();
        Camera camera = AddCamera();
        float end = Here.Place.Point(Here.Place.Width, 0).X;
        List<string> faults = [];
        foreach ((RoomSpawnPoint door, CastMember[] company) in
            from door in All<RoomSpawnPoint>() from company in companies select (door, company))
        {
            CharacterController[] guests = [.. company.Select(who => AddPerson(who))];
            foreach (CharacterController guest in guests)
            {
                GoToSpawnPoint marker = guest.GameObject.AddComponent<GoToSpawnPoint>();
                marker.spawnFromRoom = door.originalRoom;
                door.Spawn(marker);
            }
            WaitSeconds(1);
            foreach (CharacterController guest in guests)
            {
                float share = ShareSeen(guest, camera);
                if (share < ENOUGH || guest.Transform.X > end)
                    faults.Add($"{guest.Name} from {door.originalRoom!.Name} shows {share:0%} at {guest.Transform.X}.");
                Object.DestroyNow(guest.GameObject);
            }
        }
        AssertNone(faults);
    }

    [Theory]
    [InlineData("FairyGarden", "FairyHouse", 610)]
    [InlineData("ShipDeck", "ShipCabin", 740)]
    [InlineData("PuzzleIsland", "SkullIsland", 606)]
    public void An_arrow_is_before_all_who_are_put_or_were_left_there_and_never_before_their_eyes(string from, string to, float y)
    {
        PlaceDefinition next = Enter(to);
        PlaceDefinition here = Enter(from);
        RemoveEverybody();
        Clickable arrow = DoorTo(next).GetRequiredComponent<Clickable>();
        Vector2 middle = arrow.clickableCollider.Bounds.Center.XY();
        float x = Array.Find(here.Place.Doorways, door => door.To == next)!.X;
        foreach (CastMember who in new CastMember[] { Cast.Dad, Cast.Kofi })
        {
            CharacterController person = AddPerson(who, x); // whoever is brought there goes inside
            Draggable body = person.GetRequiredComponent<Draggable>();
            Carry(body, here.Place.Point(x, y) + new Vector2(0, body.Transform.Y - body.GetLowestPoint));
            AssertSees(person);
            LookAt(middle);
            Assert.Same(arrow, ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(middle));
            body.Transform.X = arrow.Transform.X;
        }
        float before = Person(Cast.Dad.Name).Transform.Y;
        LeaveAndComeBack();
        AssertSees(Person(Cast.Dad.Name));
        AssertSees(Person(Cast.Kofi.Name));
        Assert.Equal(before, Person(Cast.Dad.Name).Transform.Y, 0.01f);

        void AssertSees(CharacterController person)
        {
            Vector2 aside = Vector2.Abs(EyesOf(person) - middle);
            Assert.True(aside.X > 0.6f || aside.Y > 0.4f, $"{person.Name} has it before the eyes.");
        }
    }

    [Theory]
    [InlineData(500)] // they fell to the same line of the floor
    [InlineData(700)]
    public void Whoever_is_let_go_over_somebody_comes_down_where_both_show_their_faces(float y)
    {
        Enter(LivingRoom.Definition);
        RemoveEverybody();
        CharacterController[] people = [AddPerson(Cast.Tilly), AddPerson(Cast.Kofi, FREE_FLOOR_X - 500)];
        foreach ((CharacterController person, float height) in people.Zip(new float[] { y, 500 }))
        {
            Draggable body = person.GetRequiredComponent<Draggable>();
            Carry(body, Here.Place.Point(FREE_FLOOR_X, height) + new Vector2(0, body.Transform.Y - body.GetLowestPoint));
        }
        Camera camera = AddCamera();
        Assert.All(people, person => Assert.InRange(ShareSeen(person, camera), ENOUGH, 1));
    }

    private void AssertFacesShow(IEnumerable<Socket> places)
    {
        RemoveEverybody();
        Camera camera = AddCamera();
        List<string> faults = [];
        foreach (CastMember[] company in _companies)
        {
            List<(CharacterController Guest, Socket Place)> seated = Seat(company, places);
            WaitSeconds(SETTLES_IN);
            faults.AddRange(
                from it in seated
                where it.Place.IsHoldingMe(it.Guest.GameObject) // on an escalator they pass each other
                where it.Place.GetComponentAbove<CorvelleFirstSlide>() is null // and on a slide whoever sits beside it
                let share = ShareSeen(it.Guest, camera)
                where share < ENOUGH
                select $"{it.Guest.Name} shows {share:0%} of a face in {Reach.NameOf(it.Place)}.");
            seated.ForEach(it => Object.DestroyNow(it.Guest.GameObject));
        }
        AssertNone(faults);
    }

    private static Camera AddCamera()
    {
        Camera camera = new GameObject("Camera").AddComponent<Camera>();
        camera.IsEnabled = false;
        camera.TargetTexture = new RenderTexture(64, 64);
        camera.OrthographicSize = 1;
        return camera;
    }

    // Toys to sit on can be moved.
    private static bool IsOffered(Socket place) =>
        place.HasTag([AREA_CHARACTER_SITTING, AREA_CHARACTER_STANDING]) && place.maxAcceptedItems != SocketBase.UNLIMITED &&
        IsAvailable(place) && place.GetComponentAbove<Draggable>() is null;

    private List<(CharacterController Guest, Socket Place)> Seat(CastMember[] company, IEnumerable<Socket> places)
    {
        List<(CharacterController Guest, Socket Place)> seated = [];
        foreach (Socket place in places.Where(IsOffered))
        {
            // A place for the little ones takes only a baby.
            while (!place.IsFull && (Seat(company[seated.Count % company.Length]) ?? Seat(Cast.Bo)) is { } guest)
                seated.Add((guest, place));

            CharacterController? Seat(CastMember who)
            {
                float x = Board.Pixels(place.Transform.X - Here.Place.LeftEnd);
                CharacterController guest = AddPerson(who with { Name = $"{who.Name} {seated.Count}" }, x);
                if (place.TryToReceive(guest.GetComponent<SocketHandlerBase>())) return guest;
                Object.DestroyNow(guest.GameObject);
                return null;
            }
        }
        return seated;
    }

    /// <summary>How much one sees of a face, from ear to ear and from the eyes to the mouth.</summary>
    private float ShareSeen(CharacterController person, Camera camera)
    {
        Bounds head = person.Head!.Bounds;
        camera.Transform.Position = head.Center - 10 * Vector3.UnitZ;
        foreach (SpriteRenderer part in person.GetComponentsBelow<SpriteRenderer>()) part.Color = _marked.WithAlpha(part.Color.A);
        _card.Forget();
        _card.IsRecording = true;
        camera.Render();
        _card.IsRecording = false;
        foreach (SpriteRenderer part in person.GetComponentsBelow<SpriteRenderer>()) part.Color = Color.White.WithAlpha(part.Color.A);

        IEnumerable<Vector2> face =
            from x in Enumerable.Range(0, 10)
            from y in Enumerable.Range(0, 4)
            let point = head.Min.XY() + head.Size.XY() * new Vector2(0.05f + 0.1f * x, 0.15f + 0.1f * y)
            where person.Head.IsSolidAt(point)
            select point;
        return face.Average(point => _card.SeenAt(point)?.Color is { } seen && seen with { A = 255 } == (ByteColor)_marked ? 1f : 0);
    }
}
