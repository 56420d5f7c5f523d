using Content;
using Framework.Extensions;

namespace Play;

/// <summary>Children throw everything away, and wait for it beside the bin or elsewhere.</summary>
public class GrowingBackTests : PlaceTest
{
    private const float SETTLES_IN = 2, IS_BACK_AFTER = 0.8f; // seconds
    private const float INTERVAL = 0.1f; // seconds, in place of half a minute

    [Theory, MemberData(nameof(EveryPlace))]
    public void What_was_thrown_away_comes_back_as_it_first_lay(string place)
    {
        Enter(place);
        Pass(SETTLES_IN);
        Dictionary<int, Pose> soon = Poses();
        Tick(3);
        Dictionary<int, Pose> first = Poses().Where(it => soon[it.Key] == it.Value).ToDictionary(); // no fish, nor what bobs
        List<string> faults = [];

        ThrowAllAway();
        Pass(IS_BACK_AFTER);
        Compare();

        ThrowAllAway();
        LeaveAndComeBack();
        Pass(IS_BACK_AFTER);
        Compare();
        AssertNone(faults);

        void Compare()
        {
            Dictionary<int, Pose> now = Poses();
            foreach ((int toy, Pose pose) in first)
            {
                if (!now.TryGetValue(toy, out Pose? back)) faults.Add($"{pose.Path} is gone.");
                else if (!pose.IsNear(back)) faults.Add($"{pose}\n    became {back}");
            }
        }
    }

    private static Dictionary<int, Pose> Poses() => All<Draggable>().Where(GoesIntoBins)
        .ToDictionary(toy => Rooms.AssetDatabase.GetIdentifier(toy.GameObject.InstanceId), Pose.Of);

    // Clothes are taken off first, by a button.
    private static bool GoesIntoBins(Draggable toy) =>
        (toy.GetComponent<OutfitBase>() is not null || (toy.draggableCollider.IsEnabled && toy.draggableRigidbody2D.IsSimulated))
        && !toy.destroyForever && !toy.GameObject.IsNeverSaved && toy.draggableCollider.Bounds.Size.X > 0 // no present that waits to be given
        && toy.GetComponent<SocketHandlerBase>()!.HasTag(SocketTagValues.SANITARY_TRASHCAN) is not null
        && toy.GetComponent<DraggableStackable>() is not { IsInStack: true } // a pile comes back in another order
        && toy.GetComponent<SocketHandlerBase>()!.CurrentSocket.OrNone() is not SocketQueueDisplay; // the next one takes its place

    private void ThrowAllAway()
    {
        Socket bin = Authoring.Build(() =>
        {
            Piece stand = Piece.Of(new GameObject("Bin"));
            stand.Transform.SetParent(Part<Transform>("Ground/Floor").Root);
            return stand.Bin(0, 0, 100).Socket;
        });
        Tick();
        List<Draggable> toys = All<Draggable>().FindAll(GoesIntoBins);
        foreach (Draggable toy in toys)
        {
            toy.respawnInterval = INTERVAL;
            toy.PointerDown(default, 0, 0);
            toy.PointerHold(Vector2.One, 0, 0);
            toy.PointerUp(Vector2.One, 0, 0, discarded: true);
        }
        foreach (Draggable toy in toys.Where(toy => toy.GameObject.IsActiveInHierarchy)) bin.HoldMe(toy.GameObject); // else it went with its basket
        Tick();
        Object.DestroyNow(bin.Transform.Parent!.GameObject);
    }

    private sealed record Pose(string Path, Vector2 At, float Angle, Vector2 Size, Vector2 Touched, Vector2 TouchedSize, int Depth, string State)
    {
        private const float CLOSE = 0.05f; // units

        public static Pose Of(Draggable toy)
        {
            (Transform at, Transform picture) = (toy.Transform, toy.Transform.GetChild(0));
            var box = (BoxCollider2D)toy.draggableCollider;
            bool isHeld = toy.GetComponent<SocketHandlerBase>()!.CurrentSocket?.IsHoldingMe(toy.GameObject) == true;
            bool isFull = isHeld && toy.GetComponentsBelow<Draggable>().Count > 1; // then it hangs lower
            bool isOnFloor = at.Parent?.GetComponent<PlacementCollider>() is { EventCollider.IsTrigger: true };
            return new(at.Path, isFull ? default : at.LocalXY, Maths.DeltaAngle(0, at.LocalAngle),
                at.LocalScale.XY() * picture.LocalScale.XY(), box.Offset, box.Size, isOnFloor ? toy.sortingGroup.SortingOrder : 0,
                $"{(isHeld ? "held" : "loose")}, {(picture.GameObject.IsActiveSelf ? "seen" : "unseen")}, "
                + (toy.IsEnabled && box.IsEnabled && toy.draggableRigidbody2D.IsSimulated ? "touched" : "untouched"));
        }

        public bool IsNear(Pose other) => (Path, State) == (other.Path, other.State) && MathF.Abs(Angle - other.Angle) < 1 && Math.Abs(Depth - other.Depth) < 100
            && new[] { At - other.At, Size - other.Size, Touched - other.Touched, TouchedSize - other.TouchedSize }.All(it => it.Length() < CLOSE);
    }
}
