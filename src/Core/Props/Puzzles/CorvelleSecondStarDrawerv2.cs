using Framework.Actions;

namespace Framework.Custom;

/// <summary>
/// A constellation that a child draws, line by line. A line that belongs to the figure turns yellow, any other stays white. A tap on a line
/// removes it.
/// </summary>
/// <remarks>
/// There are two ways to draw a line. A finger presses a star, drags the line to another and lets go: this file has that way. Or it taps
/// both stars, one after the other: that way is in the file Tapping. The file Showing lets the child see the figure before.
/// <para>
/// The odd names of this class and of those inside it are saved. <see cref="Nodes"/> is a single star, <see cref="NeighbourStars"/> a
/// single line of the figure, as seen from one of its stars, and <see cref="AnimationNodes"/> some lines that are shown to the child.
/// </para>
/// </remarks>
[Saved]
public partial class CorvelleSecondStarDrawerv2 : Prop
{
    /// <summary>The thickness of a line. The object of a line is one unit thick, and scaled down by this.</summary>
    public const float LINE_THICKNESS = 0.05f; // units

    private const float FINGER_REACH = 0.25f; // units: how near to a star a finger has to end a line

    private static readonly Color _yellow = new(1, 0.9215686f, 0.01568628f); // of a line that belongs to the figure

    public int linesNeeded; // only the save format asks for it
    public GameObject line = null!; // copied for each line: one unit long, from its pivot to the right
    public List<Nodes> nodes = []; // the stars
    public List<AnimationNodes> animations = []; // the lines of the figure, in the order in which they are shown to the child

    private readonly List<LinePoints> _drawnLines = []; // by the child
    private ActionAudioControl? _clickSound;

    // This can't wait for Start. DrawConstelation is called before that and makes the stars untouchable, which Start would undo.
    protected override void WhenCreated()
    {
        _clickSound = GetComponent<ActionAudioControl>();
        foreach (Nodes star in nodes) ListenTo(star);
        WhenGone(ClearAllLines);
        DisableEnableBoxColliders(true);
    }

    /// <summary>Returns whether the child has drawn every line of the figure. Nothing in the game asks for this.</summary>
    public bool CheckIfConstIsDone() => nodes.TrueForAll(star => star.neighbourStars.TrueForAll(link => link.hasBeenConnected));

    /// <summary>Removes all lines, and forgets which stars were connected or tapped.</summary>
    public void ResetConstelation()
    {
        ClearAllLines();
        foreach (Nodes star in nodes)
        {
            star.wasTapped = false;
            star.isBeingHeld = false;
            star.line = null;
            foreach (NeighbourStars link in star.neighbourStars) link.hasBeenConnected = false;
        }
        StopAllPulses();
    }

    public void ClearAllLines()
    {
        foreach (LinePoints drawn in _drawnLines) Destroy(drawn.lineClickable.GameObject);
        foreach (GameObject shown in _shownLines) Destroy(shown);
        _drawnLines.Clear();
        _shownLines.Clear();
    }

    /// <summary>Sets whether fingers can touch the stars.</summary>
    public void DisableEnableBoxColliders(bool enable)
    {
        foreach (Nodes star in nodes) SetTouchable(star, enable);
    }

    private static void SetTouchable(Nodes star, bool isTouchable) =>
        star.selfClickable.GetComponent<BoxCollider2D>()?.IsEnabled = isTouchable;

    private static bool AreNeighbours(Nodes star, Nodes other) =>
        star.neighbourStars.Exists(link => link.neighbourStar == other.selfClickable);

    private static void SetConnected(Nodes one, Nodes other, bool areConnected)
    {
        SetConnectedTo(one, other.selfClickable);
        SetConnectedTo(other, one.selfClickable);

        void SetConnectedTo(Nodes star, Clickable neighbour)
        {
            foreach (NeighbourStars link in star.neighbourStars)
            {
                if (link.neighbourStar == neighbour) link.hasBeenConnected = areConnected;
            }
        }
    }

    /// <summary>Makes a line reach from a star to a point.</summary>
    private static void Stretch(Transform? drawn, Clickable from, Vector2 to)
    {
        if (drawn == null) return;
        Vector2 way = to - from.Transform.PositionXY;
        drawn.LocalAngle = float.RadiansToDegrees(MathF.Atan2(way.Y, way.X));
        drawn.LocalScale = new Vector3(way.Length(), LINE_THICKNESS, 1);
    }

    private void ListenTo(Nodes star)
    {
        Clickable button = star.selfClickable;
        WhenPressed(button, () => BeginLine(star));
        WhileHeld(button, finger => Stretch(star.line, button, finger));
        WhenReleased(button, finger => EndLine(star, finger));

        button.onPointerTap += Button_OnTap;
        WhenGone(() => button.onPointerTap -= Button_OnTap);

        void Button_OnTap(UpInputData tap) => TapStar(star, tap.worldPosition);
    }

    private void BeginLine(Nodes star)
    {
        AddTappableLine(star);
        _clickSound?.Execute();
        star.isBeingHeld = true;
        SetTouchable(star, false); // until this finger has ended the line
    }

    private void EndLine(Nodes star, Vector2 finger)
    {
        if (star.isBeingHeld) // not if ResetConstelation has removed all lines meanwhile
        {
            if (FindOtherStarAt(finger, star) is { } other) Connect(star, other, star.line);
            else if (star.line != null) RemoveLine(star.line);
        }
        star.isBeingHeld = false;
        SetTouchable(star, true);
    }

    /// <summary>Adds a line that begins and, for now, ends at a star.</summary>
    private Transform AddTappableLine(Nodes star)
    {
        GameObject drawn = CloneLine(star.selfClickable);
        Stretch(drawn.Transform, star.selfClickable, star.selfClickable.Transform.PositionXY);
        star.line = drawn.Transform;
        Clickable button = drawn.GetRequiredComponent<Clickable>();
        button.onPointerTap += _ => DisconnectAndRemove(drawn.Transform);
        _drawnLines.Add(new LinePoints { leftNode = star, lineClickable = button });
        return drawn.Transform;
    }

    private GameObject CloneLine(Clickable from)
    {
        GameObject clone = Clone(line, from.Transform.Parent);
        clone.Transform.Position = from.Transform.Position;
        return clone;
    }

    /// <summary>
    /// Makes a line that was begun at a star end at another one. If the figure has a line there, the two stars count as connected.
    /// </summary>
    private void Connect(Nodes star, Nodes other, Transform? drawn)
    {
        Stretch(drawn, star.selfClickable, other.selfClickable.Transform.PositionXY);
        _clickSound?.Execute();
        bool belongsToFigure = AreNeighbours(star, other);
        drawn?.GetComponentBelow<SpriteRenderer>()?.SetUnlitColor(belongsToFigure ? _yellow : Color.White);
        if (!belongsToFigure) return;

        FindLine(drawn)?.rightNode = other;
        SetConnected(star, other, true);
    }

    private void DisconnectAndRemove(Transform drawn)
    {
        if (FindLine(drawn) is { rightNode: { } end } found) SetConnected(found.leftNode, end, false);
        RemoveLine(drawn);
    }

    private void RemoveLine(Transform drawn)
    {
        _drawnLines.RemoveAll(other => other.lineClickable.Transform == drawn);
        foreach (Nodes star in nodes)
        {
            if (star.line == drawn) star.line = null;
        }
        Destroy(drawn.GameObject);
    }

    private LinePoints? FindLine(Transform? drawn) => _drawnLines.Find(other => other.lineClickable.Transform == drawn);

    private Nodes? FindOtherStarAt(Vector2 finger, Nodes star) => nodes.Find(other =>
        other != star && Vector2.Distance(other.selfClickable.Transform.PositionXY, finger) < FINGER_REACH);

    /// <summary>A star of the figure.</summary>
    [Saved]
    public class Nodes
    {
        public Clickable selfClickable = null!; // the star itself
        public List<NeighbourStars> neighbourStars = []; // the stars to which the figure has a line from here
        public Transform? line; // the line that was last begun here, which a finger may still be dragging
        public bool wasTapped; // whether the star waits for a tap on another one
        public bool isBeingHeld; // whether a finger drags a line from here
    }

    /// <summary>A line of the figure that a star has to one of its neighbours.</summary>
    [Saved]
    public class NeighbourStars
    {
        public Clickable neighbourStar = null!;
        public bool hasBeenConnected; // whether the child has drawn the line to this star
    }

    /// <summary>Lines of the figure that begin at the same star.</summary>
    [Saved]
    public class AnimationNodes
    {
        public Clickable selfClickable = null!; // where the lines begin
        public List<Clickable> otherClickables = []; // where they end
    }

    /// <summary>A line that the child has drawn, or is drawing.</summary>
    private sealed class LinePoints
    {
        public required Clickable lineClickable; // the line itself
        public required Nodes leftNode; // the star where the line begins
        public Nodes? rightNode; // the star where it ends; null if the line doesn't belong to the figure, or has no end yet
    }
}
