using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Children throw everything away, and wait for it beside the bin or elsewhere.</summary>
public class GrowingBackTests : PlaceTest
{
    private const float SETTLES_IN = 2; // seconds
    private const float IS_BACK_IN = 3; // seconds
    private const float INTERVAL = 0.1f; // seconds, in place of half a minute

    private static IEnumerable<Draggable> Rubbish => All<Draggable>().Where(GoesIntoBins);

    private static Dictionary<int, Pose> Poses =>
        Rubbish.ToDictionary(toy => Rooms.AssetDatabase.GetIdentifier(toy.GameObject.InstanceId), Pose.Of);

    [Theory, MemberData(nameof(EveryPlace))]
    public void What_was_thrown_away_comes_back_as_it_first_lay(string place)
    {
        Enter(place);
        WaitSeconds(SETTLES_IN);
        Dictionary<int, Pose> arrived = Poses;
        Tick(3);
        KeyValuePair<int, Pose>[] first = [.. Poses.Where(toy => arrived[toy.Key] == toy.Value)]; // no fish, nor what bobs on the water

        foreach (Draggable toy in All<Draggable>(includeInactive: true)) toy.respawnInterval = INTERVAL;
        foreach (Draggable toy in Rubbish.ToList())
        {
            toy.PointerDown(default, 0, 0); // it shuts, glows or sings
            toy.PointerUp(default, 0, 0, discarded: false);
        }
        TapOnScreen(Vector2.Zero); // the remote control is put away
        ThrowAllAway();
        WaitSeconds(IS_BACK_IN);
        List<string> faults = Changes();

        ThrowAllAway();
        LeaveAndComeBack();
        WaitSeconds(IS_BACK_IN);
        AssertNone(faults.Concat(Changes().Select(fault => $"After a visit elsewhere: {fault}")));

        List<string> Changes()
        {
            Dictionary<int, Pose> now = Poses;
            return [.. from toy in first where now.GetValueOrDefault(toy.Key)?.IsLike(toy.Value) != true
                       select $"{toy.Value}\n    became {now.GetValueOrDefault(toy.Key)}"];
        }
    }

    private static bool GoesIntoBins(Draggable toy)
    {
        SocketHandlerBase handler = toy.GetComponent<SocketHandlerBase>()!;
        if (toy.destroyForever || toy.GameObject.IsNeverSaved || handler.HasTag(SocketTagValues.SANITARY_TRASHCAN) is null) return false;

        // A present waits to be given; a pile comes back in another order; the next in a queue takes the place.
        if (toy.draggableCollider.Bounds.Size.X <= 0) return false;
        if (toy.GetComponent<DraggableStackable>() is { IsInStack: true } || handler.CurrentSocket is SocketQueueDisplay) return false;

        // Clothes have a button that takes them off.
        return toy.GetComponent<OutfitBase>() is not null || (toy.draggableCollider.IsEnabled && toy.draggableRigidbody2D.IsSimulated);
    }

    private void ThrowAllAway()
    {
        Piece stand = Authoring.Build(() => Piece.Wrap(new GameObject("Bin", Part<Transform>("Ground/Floor").Root)));
        Socket bin = Authoring.Build(() => stand.AddBin(0, 0, 100).Socket);
        Tick();
        List<Draggable> toys = [.. Rubbish];
        foreach (Draggable toy in toys)
        {
            toy.PointerDown(default, 0, 0);
            toy.PointerHold(Vector2.One, 0, 0);
            toy.PointerUp(Vector2.One, 0, 0, discarded: true);
        }
        foreach (Draggable toy in toys)
        {
            if (toy.GameObject.IsActiveInHierarchy) bin.HoldMe(toy.GameObject); // or it went with its basket
        }
        Tick();
        Object.DestroyNow(stand.GameObject);
    }

    private sealed record Pose(
        string Path, string Look, bool IsHeld, bool IsSeen, bool IsTouched, Vector2 At, Vector2 Size, float Angle,
        Vector2 Touch, Vector2 TouchSize, int Depth)
    {
        private const float CLOSE = 0.05f; // units
        private const int DEEP = 100; // the floor's lines lie farther apart

        public static Pose Of(Draggable toy)
        {
            Transform at = toy.Transform;
            Transform picture = toy.Transform.GetChild(0);
            var box = (BoxCollider2D)toy.draggableCollider;
            bool isHeld = toy.GetComponent<SocketHandlerBase>()!.CurrentSocket?.IsHoldingMe(toy.GameObject) == true;
            bool hangsLower = isHeld && toy.GetComponentsBelow<Draggable>().Count > 1; // a full tray, in a hand
            bool isOnFloor = at.Parent?.GetComponent<PlacementCollider>() is { EventCollider.IsTrigger: true };
            return new(
                at.Path, LookOf(toy), isHeld, picture.GameObject.IsActiveSelf,
                toy.IsEnabled && box.IsEnabled && toy.draggableRigidbody2D.IsSimulated,
                hangsLower ? default : at.LocalXY, at.LocalScale.XY() * picture.LocalScale.XY(), Maths.DeltaAngle(0, at.LocalAngle),
                box.Offset, box.Size, isOnFloor ? toy.sortingGroup.SortingOrder : 0);
        }

        // A vessel comes back full, a pot empty, and a photograph stays on its screen.
        private static string LookOf(Draggable toy)
        {
            if (toy.GetComponentBelow<LiquidItem>() is not null || toy.GetComponentBelow<SeedPlant>() is not null) return "";
            IEnumerable<SpriteRenderer> own = toy.GetComponentsBelow<SpriteRenderer>()
                .Where(part => part is { IsEnabled: true, Sprite.Name: not "" } && part.GetComponentAbove<Draggable>() == toy);
            return string.Join(' ', own.Select(part => part.Sprite!.Name).Distinct());
        }

        public bool IsLike(Pose other) =>
            (Path, Look, IsHeld, IsSeen, IsTouched) == (other.Path, other.Look, other.IsHeld, other.IsSeen, other.IsTouched)
            && MathF.Abs(Angle - other.Angle) < 1 && Math.Abs(Depth - other.Depth) < DEEP
            && Vector2.Distance(At, other.At) < CLOSE && Vector2.Distance(Size, other.Size) < CLOSE
            && Vector2.Distance(Touch, other.Touch) < CLOSE && Vector2.Distance(TouchSize, other.TouchSize) < CLOSE;
    }
}
