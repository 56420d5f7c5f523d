using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// Stars that a child joins to a figure, by dragging from one to another or by tapping both. A line that belongs to the figure
/// turns yellow, any other stays white, and a tap takes a line away.
/// </summary>
[Saved]
public partial class CorvelleSecondStarDrawerv2 : Prop
{
    /// <summary>How thin a line is made, in units.</summary>
    public const float LINE_HEIGHT = 0.05f;

    private const float NEAR = 0.25f; // units from a star to a finger that is let go there
    private const float GROWS_IN = 1 / 1.4f; // seconds
    private const float WAITS = 1; // of the lines that are shown to the child

    private static readonly Color _connected = new(1, 0.9215686f, 0.01568628f);

    public int linesNeeded; // only the save format asks for it
    public GameObject line = null!; // copied for each line: 1 unit long, from its pivot to the right
    public List<Nodes> nodes = []; // the stars; of two that are as near, the first counts
    public List<AnimationNodes> animations = []; // the figure, in the order in which it is shown

    private readonly List<LinePoints> heldTempLinesv2 = [];
    private readonly List<GameObject> heldTempLines = [];
    private readonly List<GameObject> drawingTempLines = [];
    private ActionAudioControl? clickSound;

    // Not at its start: it is shown to the child before that.
    protected override void WhenCreated()
    {
        clickSound = GetComponent<ActionAudioControl>();
        foreach (Nodes node in nodes)
        {
            Clickable star = node.selfClickable;
            WhenPressed(star, () => SelfClickable_onPointerDown(node));
            WhenHeld(star, finger => Stretch(node.line, star, finger));
            WhenReleased(star, finger => SelfClickable_onPointerUp(node, finger));
            star.onPointerTap += SelfClickable_onPointerTap;
            WhenGone(() => star.onPointerTap -= SelfClickable_onPointerTap);
        }
        WhenGone(ClearAllLines);
        DisableEnableBoxColliders(true);
    }

    /// <summary>Draws the whole figure, and takes it away again.</summary>
    public void DrawConstelation() => StartRoutine(DrawingConstelation());

    /// <summary>Every link of the figure is there.</summary>
    public bool CheckIfConstIsDone() => nodes.TrueForAll(node => node.neighbourStars.TrueForAll(link => link.hasBeenConnected));

    public void ResetConstelation()
    {
        ClearAllLines();
        foreach (Nodes node in nodes)
        {
            node.wasTapped = false;
            node.isBeingHeld = false;
            node.line = null;
            node.neighbourStars.ForEach(link => link.hasBeenConnected = false);
        }
        foreach (ClickableWithCoroutine pulse in tappedStarAnimation.ToArray()) StopPulse(pulse.selfClickable);
    }

    public void ClearAllLines()
    {
        foreach (GameObject drawn in heldTempLines.Concat(drawingTempLines)) Destroy(drawn);
        heldTempLines.Clear();
        drawingTempLines.Clear();
        heldTempLinesv2.Clear();
    }

    public void DisableEnableBoxColliders(bool enable)
    {
        foreach (Nodes node in nodes) EnableStar(node.selfClickable, enable);
    }

    private static void EnableStar(Clickable star, bool enable) => star.GetComponent<BoxCollider2D>()?.IsEnabled = enable;

    private static void SetPointsConnected(Nodes node, Clickable star) =>
        node.neighbourStars.FindAll(link => link.neighbourStar == star).ForEach(link => link.hasBeenConnected = true);

    private static void DisconnectPoints(Nodes node, Clickable star) =>
        node.neighbourStars.FindAll(link => link.neighbourStar == star).ForEach(link => link.hasBeenConnected = false);

    private static bool IsNeighbourClickablev2(Nodes node, Clickable star) =>
        node.neighbourStars.Exists(link => link.neighbourStar == star);

    private static void Stretch(Transform? drawn, Clickable from, Vector2 to)
    {
        if (drawn == null) return;
        Vector2 way = to - from.Transform.PositionXY;
        drawn.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        drawn.LocalScale = new Vector3(way.Length(), LINE_HEIGHT, 1);
    }

    private GameObject AddLine(Clickable from)
    {
        GameObject drawn = Clone(line, from.Transform.Parent);
        drawn.Transform.Position = from.Transform.Position;
        return drawn;
    }

    private void SelfClickable_onPointerDown(Nodes node)
    {
        Clickable drawn = AddTappableLine(node);
        clickSound?.Execute();
        node.isBeingHeld = true;
        heldTempLinesv2.Add(new LinePoints { leftNode = node, lineClickable = drawn });
        EnableStar(node.selfClickable, false);
    }

    private void SelfClickable_onPointerUp(Nodes node, Vector2 finger)
    {
        if (node.isBeingHeld)
        {
            if (ClosestStar(node.selfClickable, finger) is { } other) Join(node, other);
            else if (node.line != null) RemoveLine(node.line);
        }
        node.isBeingHeld = false;
        EnableStar(node.selfClickable, true);
    }

    private Clickable AddTappableLine(Nodes node)
    {
        GameObject drawn = AddLine(node.selfClickable);
        Stretch(drawn.Transform, node.selfClickable, node.selfClickable.Transform.PositionXY);
        heldTempLines.Add(drawn);
        node.line = drawn.Transform;
        Clickable tapped = drawn.GetRequiredComponent<Clickable>();
        tapped.onPointerTap += _ => LineInst_onPointerTap(drawn.Transform);
        return tapped;
    }

    // The line lies already, from the first star.
    private void Join(Nodes node, Nodes other)
    {
        Stretch(node.line, node.selfClickable, other.selfClickable.Transform.PositionXY);
        clickSound?.Execute();
        bool belongs = IsNeighbourClickablev2(node, other.selfClickable);
        node.line?.GetComponentBelow<SpriteRenderer>()?.SetUnlitColor(belongs ? _connected : Color.White);
        if (!belongs) return;

        GetLinePointsByTransform(node.line)?.rightNode = other;
        SetPointsConnected(node, other.selfClickable);
        SetPointsConnected(other, node.selfClickable);
    }

    private void LineInst_onPointerTap(Transform drawn)
    {
        if (GetLinePointsByTransform(drawn) is { rightNode: { } right } link)
        {
            DisconnectPoints(link.leftNode, right.selfClickable);
            DisconnectPoints(right, link.leftNode.selfClickable);
        }
        RemoveLine(drawn);
    }

    private void RemoveLine(Transform drawn)
    {
        heldTempLinesv2.RemoveAll(link => link.lineClickable.Transform == drawn);
        heldTempLines.Remove(drawn.GameObject);
        nodes.FindAll(node => node.line == drawn).ForEach(node => node.line = null);
        Destroy(drawn.GameObject);
    }

    private Nodes GetNodeByClickable(Clickable star) => nodes.Find(node => node.selfClickable == star)!;

    private LinePoints? GetLinePointsByTransform(Transform? drawn) =>
        heldTempLinesv2.Find(link => link.lineClickable.Transform == drawn);

    private Nodes? ClosestStar(Clickable held, Vector2 finger) => nodes.Find(node =>
        node.selfClickable != held && Vector2.Distance(node.selfClickable.Transform.PositionXY, finger) < NEAR);

    private IEnumerator DrawingConstelation()
    {
        DisableEnableBoxColliders(false);
        yield return Wait.Seconds(WAITS);
        foreach (AnimationNodes part in animations)
        {
            foreach (Clickable end in part.otherClickables)
            {
                GameObject drawn = AddLine(part.selfClickable);
                drawingTempLines.Add(drawn);
                Vector2 from = part.selfClickable.Transform.PositionXY;
                Vector2 to = end.Transform.PositionXY;
                yield return Progress.Over(GROWS_IN, way =>
                    Stretch(drawn.Transform, part.selfClickable, Vector2.Lerp(from, to, MathF.Max(way, 0.01f))));
            }
        }
        yield return Wait.Seconds(WAITS);
        drawingTempLines.ForEach(drawn => Destroy(drawn));
        drawingTempLines.Clear();
        DisableEnableBoxColliders(true);
    }

    /// <summary>A star.</summary>
    [Saved]
    public class Nodes
    {
        public Clickable selfClickable = null!;
        public List<NeighbourStars> neighbourStars = [];
        public Transform? line; // the last that was begun here
        public bool wasTapped; // it waits for another star
        public bool isBeingHeld; // a line is being dragged from it
    }

    /// <summary>A star that it is joined to in the figure.</summary>
    [Saved]
    public class NeighbourStars
    {
        public Clickable neighbourStar = null!;
        public bool hasBeenConnected;
    }

    /// <summary>Lines that are shown to the child: all from one star.</summary>
    [Saved]
    public class AnimationNodes
    {
        public Clickable selfClickable = null!;
        public List<Clickable> otherClickables = [];
    }

    private sealed class LinePoints
    {
        public required Nodes leftNode;
        public Nodes? rightNode; // none while it is dragged, and for a line that does not belong to the figure
        public required Clickable lineClickable;
    }
}
