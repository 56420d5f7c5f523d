using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A mask with a toy in its mouth, and a row of totems. Each tap on a totem gives it the next colour. Once all totems have the colour of
/// the toy, the child can take the toy. Then the next one comes into the mouth, until none is left.
/// </summary>
/// <remarks>
/// Saves contain the odd name of this class. Where names speak of "spawning", a toy comes out of its store into the mouth.
/// <see cref="CorvelleSecondTotems"/> are totems without a mask, which only need to have the same colour, whichever it is.
/// </remarks>
[Saved]
public class CorvelleSecodTotemsv2 : Prop
{
    private const float CHEWING_SECONDS = 0.5f; // until a toy that is given back comes into the empty mouth

    // How a toy shakes when a tap has not set it free.
    private const float SHAKE_SECONDS = 0.3f;
    private const float SHAKE_STRENGTH = 0.05f; // units
    private const int SHAKE_VIBRATO = 10;
    private const int SHAKE_RANDOMNESS = 20;

    // How long each spark on a totem lives. As a hint, the sparks on totems of a wrong colour live longer for a moment, and so rise higher.
    private const float SHORTEST_SPARK_SECONDS = 0.9f;
    private const float LONGEST_SPARK_SECONDS = 1.3f;
    private const float SHORTEST_HINT_SPARK_SECONDS = 1.7f;
    private const float LONGEST_HINT_SPARK_SECONDS = 2.1f;
    private const float HINT_SECONDS = 1.2f;

    // Where each new toy puts the mouth, in units from the mouth's parent. Content must build the mouth at the same place.
    private static readonly Vector3 _mouthPosition = new(0, -0.189f, 0);

    public List<ColorWithEnum> colorList = []; // in the order in which taps bring them
    public List<Totem> totemList = [];
    public Socket spawningPoint = null!; // the mouth, with the toy that can be set free
    public Socket spawner = null!; // holds the toys that come next
    public Clickable maskClick = null!; // covers the toy while it can't be taken; a tap on this cover gives a hint
    public Colors spawnedDraggableColor; // the colour of the toy in the mouth
    public ActionGameObjectAnimator mouth = null!;

    private RoomManager? _rooms;

    private Socket MouthSocket => spawningPoint;

    private Socket Store => spawner;

    private Draggable? ToyInMouth => MouthSocket.GetComponentBelow<Draggable>();

    public enum Colors { green = 0, purple = 1, red = 2, blue = 3, yellow = 4 }

    protected override void Start()
    {
        _rooms = ManagerRunner.Find<RoomManager>();
        foreach (Totem totem in totemList) WhenTapped(totem.totemClickable, () => GiveNextColor(totem));
        WhenTapped(maskClick, GiveHint);
        WhenRemoved(MouthSocket, _ => TakeNextToyOrShutMouth());
        WhenReceived(Store, _ => CallLater(nameof(FillEmptyMouth), CHEWING_SECONDS));
        WhenLoaded(SettleInRoom);
    }

    /// <summary>Takes the next toy into the mouth.</summary>
    /// <returns>Whether there was one.</returns>
    public bool SpawnItem()
    {
        if (Store.GetComponentBelow<SocketHandlerBase>() is not { } item) return false;
        if (!Store.TryToRemove(item, drop: false)) return false;
        item.SetParent(MouthSocket); // even if the mouth doesn't take the toy
        MouthSocket.TryToReceive(item);
        MouthSocket.Transform.LocalPosition = _mouthPosition;
        item.Transform.LocalPosition = Vector3.Zero;
        Draggable? toy = item.GetComponent<Draggable>();
        spawnedDraggableColor = GetEnumColor(toy);
        CoverUnlessFree(toy);
        mouth.Execute();
        return true;
    }

    /// <summary>Finds the totem that answers taps on this, or returns null. Nothing in the game calls this.</summary>
    public Totem? GetTotem(Clickable clickable) => totemList.Find(totem => totem.totemClickable == clickable);

    /// <summary>
    /// Returns whether all totems have the colour of the toy in the mouth. If the mouth is empty, the last toy still counts.
    /// </summary>
    public bool CheckColors() => totemList.TrueForAll(totem => totem.colorEnum == spawnedDraggableColor);

    /// <summary>Returns the colour that sets a toy free: the one named in its <see cref="DataHolderString"/>, or yellow.</summary>
    public static Colors GetEnumColor(Draggable? draggable) => draggable?.GetComponent<DataHolderString>()?.GetValue() switch
    {
        "red" => Colors.red,
        "purple" => Colors.purple,
        "green" => Colors.green,
        "blue" => Colors.blue,
        _ => Colors.yellow,
    };

    /// <summary>Returns a random value between two limits, which is drawn anew for each particle.</summary>
    public static ParticleValue GetMinMaxCurve(float min, float max) => min == max ? min : new ParticleValue(min, max);

    private void SettleInRoom()
    {
        foreach (Totem totem in totemList) ShowColor(totem);
        FillEmptyMouth();
        if (ToyInMouth is not { } toy) return;
        toy.Transform.LocalPosition = Vector3.Zero; // the room may have been saved in the middle of a shake
        CoverUnlessFree(toy);
    }

    /// <summary>
    /// Takes a toy into the mouth if there is none, such as when the child has given back one of them. While the room still loads, the
    /// mouth stays as it is: <see cref="SettleInRoom"/> fills it afterwards.
    /// </summary>
    private void FillEmptyMouth()
    {
        if (_rooms is { IsLoadingRoom: false } && ToyInMouth is null) SpawnItem();
    }

    /// <summary>Fills the mouth again when the child has taken the toy.</summary>
    private void TakeNextToyOrShutMouth()
    {
        bool hasNext = SpawnItem();
        if (!hasNext) mouth.Revert();
    }

    private void ShowColor(Totem totem)
    {
        ColorWithEnum shown = colorList[totem.index];
        totem.colorEnum = shown.colorEnum;
        totem.totemClickable.Shine(shown.colorValue);
    }

    private void GiveNextColor(Totem totem)
    {
        totem.index = (totem.index + 1) % colorList.Count;
        ShowColor(totem);
        if (ToyInMouth is not { } toy) return;
        toy.Transform.KillTweens(complete: true); // ends the last shake, which would otherwise leave the toy in another place
        CoverUnlessFree(toy);
        if (!CheckColors()) toy.Transform.ShakePosition(SHAKE_STRENGTH, SHAKE_SECONDS, SHAKE_VIBRATO, SHAKE_RANDOMNESS);
    }

    /// <summary>Lets fingers touch either the toy, if the totems have set it free, or the cover in front of it.</summary>
    private void CoverUnlessFree(Draggable? toy)
    {
        bool isFree = CheckColors();
        toy?.draggableCollider.IsEnabled = isFree;
        maskClick.GetComponent<BoxCollider2D>()?.IsEnabled = !isFree;
        foreach (SpriteRenderer cover in maskClick.GetComponentsBelow<SpriteRenderer>()) cover.IsEnabled = !isFree;
    }

    /// <summary>Shows for a moment which totems have a wrong colour.</summary>
    private void GiveHint()
    {
        foreach (Totem totem in totemList)
        {
            bool isWrong = totem.colorEnum != spawnedDraggableColor;
            if (isWrong) totem.totemClickable.SetSparkSeconds(GetMinMaxCurve(SHORTEST_HINT_SPARK_SECONDS, LONGEST_HINT_SPARK_SECONDS));
        }
        StartRoutine(IE_EndHint());
    }

    private IEnumerator IE_EndHint()
    {
        yield return Wait.Seconds(HINT_SECONDS);
        foreach (Totem totem in totemList)
            totem.totemClickable.SetSparkSeconds(GetMinMaxCurve(SHORTEST_SPARK_SECONDS, LONGEST_SPARK_SECONDS));
    }

    /// <summary>A colour, and the word for it.</summary>
    [Saved]
    public class ColorWithEnum
    {
        public Color colorValue;
        public Colors colorEnum;
    }

    [Saved]
    public class Totem
    {
        public Clickable totemClickable = null!;
        public Colors colorEnum; // the colour that the totem has
        public int index; // where this colour stands in colorList
    }
}
