using Content;
using Content.Vehicles;
using Framework.Custom;
using Framework.Extensions;
using static SocketTagValues;

namespace Play;

/// <summary>
/// Tests that people don't hide each other's faces, however full a place is. For this, the place is rendered with one person painted in a
/// colour that nothing else has.
/// </summary>
public class FaceTests : PeopleTest
{
    private const float SMALLEST_SHARE_SEEN = 0.55f; // of a face
    private const float SETTLING_SECONDS = 0.5f;

    private static readonly Color _markerColor = Color.Hex(0x010203);

    // The people of a company take the seats in turn: much hair beside much hair, and tall people on either side of small ones.
    private static readonly CastMember[][] _companies =
    [
        [Cast.Mum with { Hair = HairStyle.Afro }, Cast.Dad, Cast.Edith],
        [Cast.Mum with { Hair = HairStyle.Afro }, Cast.Tilly, Cast.Bo],
        [Cast.Tilly, Cast.Dad],
        [Cast.Bo],
    ];

    public static TheoryData<string> Vehicles =>
        [Taxis.Task.Id, Ambulances.Task.Id, Buses.Task.Id, FireEngines.Task.Id, PizzaCars.Task.Id, Sleighs.Task.Id];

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
            float besideSeat = Board.Pixels(seat.Transform.X - Here.Place.LeftEnd) - 250;
            Carry(AddPerson(Cast.Edith, besideSeat), seat);
            Assert.All(riders, rider => Assert.InRange(ShareSeen(rider, camera), SMALLEST_SHARE_SEEN, 1));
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
        float rightEnd = Here.Place.Point(Here.Place.Width, 0).X;
        List<string> faults = [];
        foreach ((RoomSpawnPoint door, CastMember[] company) in
            from door in All<RoomSpawnPoint>() from company in companies select (door, company))
        {
            CharacterController[] guests = [.. company.Select(who => AddPerson(who))];
            foreach (CharacterController guest in guests) // each arrives at the door, as if they came from the other place
            {
                GoToSpawnPoint marker = guest.GameObject.AddComponent<GoToSpawnPoint>();
                marker.spawnFromRoom = door.originalRoom;
                door.Spawn(marker);
            }
            WaitSeconds(1);

            foreach (CharacterController guest in guests)
            {
                float share = ShareSeen(guest, camera);
                if (share < SMALLEST_SHARE_SEEN || guest.Transform.X > rightEnd)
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
        float doorX = Array.Find(here.Place.Doorways, door => door.To == next)!.X;
        foreach (CastMember who in new CastMember[] { Cast.Dad, Cast.Kofi })
        {
            // Somebody who is carried to the door from elsewhere goes inside. So they stand before it from the start.
            CharacterController person = AddPerson(who, doorX);
            Draggable body = person.GetRequiredComponent<Draggable>();
            PutDown(body, doorX, y);
            AssertEyesAreClear(person);
            LookAt(middle);
            Assert.Same(arrow, ManagerRunner.Find<InputManager>()!.GetObjectAtPosition(middle));

            body.Transform.X = arrow.Transform.X; // for the next visit, they are left right at the arrow
        }

        float heightBefore = Person(Cast.Dad.Name).Transform.Y;
        LeaveAndComeBack();
        AssertEyesAreClear(Person(Cast.Dad.Name));
        AssertEyesAreClear(Person(Cast.Kofi.Name));
        Assert.Equal(heightBefore, Person(Cast.Dad.Name).Transform.Y, 0.01f);

        void AssertEyesAreClear(CharacterController person)
        {
            // Units from the middle of the arrow to eyes that it doesn't cover.
            const float CLEAR_BESIDE = 0.6f;
            const float CLEAR_ABOVE_OR_BELOW = 0.4f;
            Vector2 distance = Vector2.Abs(EyesOf(person) - middle);
            Assert.True(distance.X > CLEAR_BESIDE || distance.Y > CLEAR_ABOVE_OR_BELOW, $"{person.Name} has the arrow before the eyes.");
        }
    }

    [Theory]
    [InlineData(500)] // both are let go at the same height
    [InlineData(700)]
    public void Whoever_is_let_go_over_somebody_comes_down_where_both_show_their_faces(float y)
    {
        Enter(LivingRoom.Definition);
        RemoveEverybody();
        CharacterController[] people = [AddPerson(Cast.Tilly), AddPerson(Cast.Kofi, FREE_FLOOR_X - 500)];
        PutDown(people[0].GetRequiredComponent<Draggable>(), FREE_FLOOR_X, y);
        PutDown(people[1].GetRequiredComponent<Draggable>(), FREE_FLOOR_X, 500);

        Camera camera = AddCamera();
        Assert.All(people, person => Assert.InRange(ShareSeen(person, camera), SMALLEST_SHARE_SEEN, 1));
    }

    private void AssertFacesShow(IEnumerable<Socket> places)
    {
        RemoveEverybody();
        foreach (ButterflyPath butterfly in All<ButterflyPath>()) Object.DestroyNow(butterfly.GameObject); // these may rest before a face
        Camera camera = AddCamera();
        List<string> faults = [];
        foreach (CastMember[] company in _companies)
        {
            List<(CharacterController Guest, Socket Place)> seated = SeatCompany(company, places);
            WaitSeconds(SETTLING_SECONDS);
            foreach ((CharacterController guest, Socket place) in seated)
            {
                bool hasMovedOn = !place.IsHoldingMe(guest.GameObject); // people on an escalator pass each other
                bool isOnSlide = place.GetComponentAbove<CorvelleFirstSlide>() is not null; // and passes those who sit beside it
                if (hasMovedOn || isOnSlide) continue;

                float share = ShareSeen(guest, camera);
                if (share < SMALLEST_SHARE_SEEN) faults.Add($"{guest.Name} shows {share:0%} of a face in {Reach.NameOf(place)}.");
            }
            foreach ((CharacterController guest, _) in seated) Object.DestroyNow(guest.GameObject);
        }
        AssertNone(faults);
    }

    /// <summary>Carries somebody to a point, and lets them go with their feet there.</summary>
    /// <param name="x">In pixels from the left end of the place.</param>
    /// <param name="y">In pixels from the top of the place.</param>
    private void PutDown(Draggable person, float x, float y) =>
        Carry(person, Here.Place.Point(x, y) + new Vector2(0, person.Transform.Y - person.GetLowestPoint));

    /// <summary>Adds a camera that renders only when it is told to, and sees one head.</summary>
    private static Camera AddCamera()
    {
        Camera camera = new GameObject("Camera").AddComponent<Camera>();
        camera.IsEnabled = false;
        camera.TargetTexture = new RenderTexture(64, 64);
        camera.OrthographicSize = 1;
        return camera;
    }

    /// <summary>
    /// Returns whether a place is a seat or standing place for a few people. Toys to sit on don't count, because a child can move them.
    /// </summary>
    private static bool IsOffered(Socket place) =>
        place.HasTag([AREA_CHARACTER_SITTING, AREA_CHARACTER_STANDING]) && place.maxAcceptedItems != SocketBase.UNLIMITED &&
        IsAvailable(place) && place.GetComponentAbove<Draggable>() is null;

    /// <summary>Fills all places with copies of the people of a company, who take turns.</summary>
    private List<(CharacterController Guest, Socket Place)> SeatCompany(CastMember[] company, IEnumerable<Socket> places)
    {
        List<(CharacterController Guest, Socket Place)> seated = [];
        foreach (Socket place in places.Where(IsOffered))
        {
            while (!place.IsFull)
            {
                CastMember next = company[seated.Count % company.Length];
                CharacterController? guest = TrySeat(next, place, seated.Count);
                guest ??= TrySeat(Cast.Bo, place, seated.Count); // a place for the little ones takes only a baby
                if (guest is null) break;
                seated.Add((guest, place));
            }
        }
        return seated;
    }

    /// <summary>Makes somebody anew and puts them into a place. If the place doesn't take them, removes them and returns null.</summary>
    /// <param name="number">Tells people apart who look the same.</param>
    private CharacterController? TrySeat(CastMember who, Socket place, int number)
    {
        float x = Board.Pixels(place.Transform.X - Here.Place.LeftEnd);
        CharacterController guest = AddPerson(who with { Name = $"{who.Name} {number}" }, x);
        if (place.TryToReceive(guest.GetComponent<SocketHandlerBase>())) return guest;
        Object.DestroyNow(guest.GameObject);
        return null;
    }

    /// <summary>Returns how much one sees of a face, from ear to ear and from the eyes to the mouth: from 0 to 1.</summary>
    private float ShareSeen(CharacterController person, Camera camera)
    {
        RenderMarked(person, camera);
        return PointsOfFace(person).Average(point => IsMarked(point) ? 1f : 0);

        bool IsMarked(Vector2 point) => _card.SeenAt(point)?.Color is { } seen && seen with { A = 255 } == (ByteColor)_markerColor;
    }

    /// <summary>Renders somebody's head and what is around it, with the whole person in the marker colour.</summary>
    private void RenderMarked(CharacterController person, Camera camera)
    {
        camera.Transform.Position = person.Head!.Bounds.Center - 10 * Vector3.UnitZ;
        Paint(_markerColor);
        _card.Forget();
        _card.IsRecording = true;
        camera.Render();
        _card.IsRecording = false;
        Paint(Color.White);

        void Paint(Color color)
        {
            foreach (SpriteRenderer part in person.GetComponentsBelow<SpriteRenderer>()) part.Color = color.WithAlpha(part.Color.A);
        }
    }

    /// <summary>
    /// Returns the points of a grid over the lower half of the head, where the face is. Points beside the head's outline are left out.
    /// </summary>
    private static IEnumerable<Vector2> PointsOfFace(CharacterController person)
    {
        const int COLUMNS = 10;
        const int ROWS = 4;

        // Shares of the head's width and height, from its lower left corner.
        const float SPACING = 0.1f;
        var firstPoint = new Vector2(0.05f, 0.15f);

        Bounds head = person.Head!.Bounds;
        for (int column = 0; column < COLUMNS; column++)
        {
            for (int row = 0; row < ROWS; row++)
            {
                Vector2 point = head.Min.XY() + head.Size.XY() * (firstPoint + SPACING * new Vector2(column, row));
                if (person.Head.IsSolidAt(point)) yield return point;
            }
        }
    }
}
