using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Tests that a toy comes back to its place, and looks as before, some time after a child has thrown it into a bin.</summary>
public class GrowingBackTests : PlaceTest
{
    private const float SETTLING_SECONDS = 2;
    private const float RETURNING_SECONDS = 3; // until every toy is back in its place
    private const float RESPAWN_SECONDS = 0.1f; // instead of half a minute, so that the test is short

    private static IEnumerable<Draggable> Rubbish => All<Draggable>().Where(toy => GoesIntoBins(toy) && CanBeCompared(toy));

    /// <summary>How each toy looks and lies now, by the number that the toy keeps when it comes back.</summary>
    private static Dictionary<int, Pose> Poses =>
        Rubbish.ToDictionary(toy => Rooms.AssetDatabase.GetIdentifier(toy.GameObject.InstanceId), Pose.Of);

    [Theory, MemberData(nameof(EveryPlace))]
    public void What_was_thrown_away_comes_back_as_it_first_lay(string place)
    {
        Enter(place);
        WaitSeconds(SETTLING_SECONDS);
        Dictionary<int, Pose> arrived = Poses;
        Tick(3);
        KeyValuePair<int, Pose>[] first = [.. Poses.Where(toy => arrived[toy.Key] == toy.Value)]; // leaves out what moves by itself

        foreach (Draggable toy in All<Draggable>(includeInactive: true)) toy.respawnInterval = RESPAWN_SECONDS;
        TapEachToy();
        ThrowAllAway();
        WaitSeconds(RETURNING_SECONDS);
        List<string> faults = Changes();

        ThrowAllAway();
        LeaveAndComeBack();
        WaitSeconds(RETURNING_SECONDS);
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
        if (toy.destroyForever || toy.GameObject.IsNeverSaved) return false;
        return toy.GetComponent<SocketHandlerBase>()!.HasTag(SocketTagValues.SANITARY_TRASHCAN) is not null;
    }

    /// <summary>Returns whether a toy must come back exactly as it lay.</summary>
    private static bool CanBeCompared(Draggable toy)
    {
        if (toy.draggableCollider.Bounds.Size.X <= 0) return false; // a present that waits to be given
        if (toy.GetComponent<DraggableStackable>() is { IsInStack: true }) return false; // a pile comes back in another order
        if (toy.GetComponent<SocketHandlerBase>()!.CurrentSocket is SocketQueueDisplay) return false; // the next one in the queue moves up

        // Clothes that somebody wears take no finger, but have a button that takes them off.
        return toy.GetComponent<OutfitBase>() is not null || (toy.draggableCollider.IsEnabled && toy.draggableRigidbody2D.IsSimulated);
    }

    /// <summary>Changes what a tap can change: toys shut, glow or sing. All this must be undone when they come back.</summary>
    private void TapEachToy()
    {
        foreach (Draggable toy in Rubbish.ToList())
        {
            toy.PointerDown(default, 0, 0);
            toy.PointerUp(default, 0, 0, discarded: false);
        }
        TapOnScreen(Vector2.Zero); // puts the remote control away, which a tap has opened
    }

    /// <summary>
    /// Picks up every toy, and puts it into a bin that is there only for this moment. Without a finger, this takes two ticks.
    /// </summary>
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
            bool isGoneWithItsBasket = !toy.GameObject.IsActiveInHierarchy;
            if (!isGoneWithItsBasket) bin.HoldMe(toy.GameObject);
        }
        Tick();
        Object.DestroyNow(stand.GameObject);
    }

    /// <summary>How a toy looks and lies.</summary>
    /// <param name="Path">The names of the toy and of all objects above it.</param>
    /// <param name="Look">The names of the pictures that the toy shows, but for what it may have lost: see <see cref="LookOf"/>.</param>
    /// <param name="IsHeld">Whether it is in a socket.</param>
    /// <param name="IsSeen">Whether its picture is switched on.</param>
    /// <param name="IsTouched">Whether it takes a finger.</param>
    /// <param name="At">Its position within the object above it.</param>
    /// <param name="Size">By how much its picture is enlarged.</param>
    /// <param name="Angle">In degrees, from -180 to 180.</param>
    /// <param name="Touch">The middle of its touch area, from its pivot.</param>
    /// <param name="TouchSize">The size of its touch area.</param>
    /// <param name="Depth">Its sorting order if it is on the floor, or else 0.</param>
    private sealed record Pose(
        string Path, string Look, bool IsHeld, bool IsSeen, bool IsTouched, Vector2 At, Vector2 Size, float Angle,
        Vector2 Touch, Vector2 TouchSize, int Depth)
    {
        private const float TOLERANCE = 0.05f; // units
        private const int DEPTH_TOLERANCE = 100; // less than between two lines of the floor

        public static Pose Of(Draggable toy)
        {
            Transform at = toy.Transform;
            Transform picture = toy.Transform.GetChild(0);
            var box = (BoxCollider2D)toy.draggableCollider;
            bool isHeld = toy.GetComponent<SocketHandlerBase>()!.CurrentSocket?.IsHoldingMe(toy.GameObject) == true;

            // A full tray hangs lower in a hand than the empty one that comes back.
            bool isFullTrayInHand = isHeld && toy.GetComponentsBelow<Draggable>().Count > 1;
            bool isOnFloor = at.Parent?.GetComponent<PlacementCollider>() is { EventCollider.IsTrigger: true };
            return new(
                at.Path, LookOf(toy), isHeld, picture.GameObject.IsActiveSelf,
                toy.IsEnabled && box.IsEnabled && toy.draggableRigidbody2D.IsSimulated,
                isFullTrayInHand ? default : at.LocalXY, at.LocalScale.XY() * picture.LocalScale.XY(), Maths.DeltaAngle(0, at.LocalAngle),
                box.Offset, box.Size, isOnFloor ? toy.sortingGroup.SortingOrder : 0);
        }

        // Vessels count as looking alike because they come back full, and pots because they come back empty. Pictures without a name, such
        // as a photograph on a screen, don't count.
        private static string LookOf(Draggable toy)
        {
            if (toy.GetComponentBelow<LiquidItem>() is not null || toy.GetComponentBelow<SeedPlant>() is not null) return "";
            IEnumerable<SpriteRenderer> own = toy.GetComponentsBelow<SpriteRenderer>()
                .Where(part => part is { IsEnabled: true, Sprite.Name: not "" } && part.GetComponentAbove<Draggable>() == toy);
            return string.Join(' ', own.Select(part => part.Sprite!.Name).Distinct());
        }

        public bool IsLike(Pose other) =>
            (Path, Look, IsHeld, IsSeen, IsTouched) == (other.Path, other.Look, other.IsHeld, other.IsSeen, other.IsTouched)
            && MathF.Abs(Angle - other.Angle) < 1 && Math.Abs(Depth - other.Depth) < DEPTH_TOLERANCE
            && Vector2.Distance(At, other.At) < TOLERANCE && Vector2.Distance(Size, other.Size) < TOLERANCE
            && Vector2.Distance(Touch, other.Touch) < TOLERANCE && Vector2.Distance(TouchSize, other.TouchSize) < TOLERANCE;
    }
}
