using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// The hero's shadow, which longs for one thing after another: that thing's shadow keeps falling beside it. Offered the right
/// one, it hangs up a stripe of a rainbow; anything else flies into a cave. After the last stripe it is a shadow no more.
/// </summary>
[Saved]
public class CorvelleTwoTobrinShadow : Prop
{
    private const float ASKS_AFTER = 10; // seconds
    private const float SHOWS_AGAIN_AFTER = 3; // seconds
    private const float SWINGS_FOR = 2; // seconds
    private const float FADES_FOR = 0.1f; // seconds
    // Units, seconds.
    private const float FALLS_BY = 2.3f;
    private const float FALLS_FOR = 2.3f;
    private const float CAVE_REACH = 0.6f; // units to either side

    private static readonly Vector3 _hungUp = new(0, 6.5f, 0); // a stripe's angles; at first it is turned away
    private static readonly Color _gone = new(1, 1, 1, 0);

    public Socket caveSocket = null!;
    public Socket tempSocket = null!; // the bowl in which things are offered
    public int maxItems = 7; // how many it asks for
    public int acceptedItems; // the next stripe
    public TriggerEvents transporter = null!; // feels what sinks into the bowl
    public SpriteRenderer[] rainbow = [];
    public List<DroppedItem> allItems = [];
    public SpriteRenderer itemShadow = null!;
    public DroppedItem? randItem; // what it asks for now
    public bool hasBeenGenerated;
    // What it will ask for, and what not.
    public List<DroppedItem> generatedItems = [];
    public List<DroppedItem> availableItems = [];
    public SpriteRenderer tobrin = null!;

    private Vector3 startPosition;
    private Routine? _hint;
    private Routine? _asking;
    private Routine? _fading;
    private ActionAudioControl? rainbowSound;

    protected override void Start()
    {
        if (!hasBeenGenerated) GenerateItems();
        randItem = generatedItems.Find(item => item.itemKey == randItem?.itemKey); // a file brings a copy of it
        rainbowSound = GetComponent<ActionAudioControl>();
        itemShadow.SetUnlitColor(Color.Black);
        startPosition = itemShadow.Transform.Position;
        ShowProgress();
        Restart(ref _asking, IE_Ask());

        TriggerEvents.Module area = transporter.modules[0];
        area.onEnter += Transporter_OnEnter;
        WhenGone(() => area.onEnter -= Transporter_OnEnter);
        WhenReceived(tempSocket, LetSink);
        bool wasHinting = false;
        BeforeSave(() =>
        {
            wasHinting |= _hint is { IsRunning: true };
            StopHint();
        });
        AfterPause(() =>
        {
            if (wasHinting) Hint(SHOWS_AGAIN_AFTER);
            wasHinting = false;
        });
        WhenLoaded(() => tempSocket.Elements.ToList().ForEach(LetSink)); // it was saved on its way
    }

    /// <summary>Whether all that it asks for was found.</summary>
    public bool CheckIfFull() => generatedItems.TrueForAll(item => item.itemWasAccepted);

    public void ResetRainbow()
    {
        foreach (SpriteRenderer stripe in rainbow) stripe.Transform.LocalRotation = Quaternion.Identity;
    }

    private void GenerateItems()
    {
        generatedItems = [];
        availableItems = [.. allItems];
        for (int i = 0; i < maxItems && availableItems.Count > 0; i++)
        {
            DroppedItem drawn = availableItems[Chance.Range(0, availableItems.Count)];
            generatedItems.Add(drawn);
            availableItems.Remove(drawn);
        }
        hasBeenGenerated = true;
    }

    /// <summary>The room may have been left while a stripe was still swinging.</summary>
    private void ShowProgress()
    {
        int found = generatedItems.Count(item => item.itemWasAccepted);
        foreach (SpriteRenderer stripe in rainbow.Take(found)) stripe.Transform.LocalEulerAngles = _hungUp;
        if (found > 0 && CheckIfFull()) tobrin.SetUnlitColor(_gone);
    }

    private void LetSink(SocketHandlerBase item)
    {
        item.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
        StopHint();
    }

    private void Transporter_OnEnter(GameObject visitor)
    {
        foreach (Draggable thing in visitor.GetComponentsBelow<Draggable>())
        {
            if (generatedItems.Find(item => item.itemKey == thing.Name) is not { } wish) continue;
            if (wish.itemWasAccepted || wish.itemKey != randItem?.itemKey) break; // found things grow back
            Accept(wish, thing);
            if (thing.GameObject != visitor) Refuse(visitor); // whoever brought it
            return;
        }
        Refuse(visitor);
    }

    private void Accept(DroppedItem wish, Draggable thing)
    {
        wish.itemWasAccepted = true;
        StopHint();
        StartRoutine(IE_HangUp(rainbow[acceptedItems]));
        acceptedItems = (acceptedItems + 1) % maxItems;
        thing.UseUp();
        tempSocket.GetComponent<BoxCollider2D>()?.IsEnabled = true;
    }

    private void Refuse(GameObject visitor)
    {
        if (visitor.GetComponent<SocketHandlerBase>() is not { } item || item.CurrentSocket != tempSocket) return;
        tempSocket.TryToRemove(item, drop: false);
        if (!SendToCave(item)) item.DropInFront(tempSocket.zone);
        Hint(SHOWS_AGAIN_AFTER);
    }

    // By itself, everything would lie in the corner that is nearest to the bowl.
    private bool SendToCave(SocketHandlerBase item)
    {
        if (item is not DraggableSocketHandler thing) return caveSocket.TryToReceive(item);
        DraggableSocketHandler.OverrideSnappingOffset? usual = thing.overrideSnappingOffset;
        thing.overrideSnappingOffset = (_, place) => place with { X = Chance.Range(-CAVE_REACH, CAVE_REACH) };
        bool isTaken = caveSocket.TryToReceive(item);
        thing.overrideSnappingOffset = usual;
        return isTaken;
    }

    private void Hint(float delay)
    {
        if (randItem is { itemWasAccepted: false } wish) Restart(ref _hint, IE_Hint(wish, delay));
    }

    private void StopHint()
    {
        StopRoutine(_hint);
        itemShadow.GameObject.IsActiveSelf = false;
        itemShadow.Transform.Position = startPosition;
    }

    private IEnumerator IE_Ask()
    {
        yield return Wait.Seconds(ASKS_AFTER);
        List<DroppedItem> missing = generatedItems.FindAll(item => !item.itemWasAccepted);
        if (missing.Count == 0) yield break;
        randItem = missing[Chance.Range(0, missing.Count)];
        itemShadow.Sprite = randItem.blackItem;
        Hint(0);
    }

    private IEnumerator IE_Hint(DroppedItem wish, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        while (!wish.itemWasAccepted)
        {
            itemShadow.GameObject.IsActiveSelf = true;
            for (float passed = 0; passed < FALLS_FOR; passed += Time.Delta)
            {
                itemShadow.Transform.Position = startPosition - new Vector3(0, FALLS_BY * passed / FALLS_FOR, 0);
                yield return Wait.NextFrame;
            }
            itemShadow.GameObject.IsActiveSelf = false;
            itemShadow.Transform.Position = startPosition;
            yield return Wait.Seconds(SHOWS_AGAIN_AFTER);
        }
    }

    private IEnumerator IE_HangUp(SpriteRenderer stripe)
    {
        rainbowSound.OrNone()?.Execute();
        Vector3 start = stripe.Transform.LocalEulerAngles;
        yield return Progress.Over(SWINGS_FOR, way => stripe.Transform.LocalEulerAngles = Vector3.Lerp(start, _hungUp, way));

        if (!CheckIfFull()) Restart(ref _asking, IE_Ask());
        else if (_fading is not { IsRunning: true }) _fading = StartRoutine(IE_Fade());
    }

    private IEnumerator IE_Fade()
    {
        Color start = tobrin.GetUnlitColor();
        yield return Progress.Over(FADES_FOR, share => tobrin.SetUnlitColor(Color.Lerp(start, _gone, share)));
    }

    /// <summary>Something that it may ask for.</summary>
    [Saved]
    public class DroppedItem
    {
        public Sprite? blackItem; // how its shadow looks
        public bool itemWasAccepted;
        public string itemKey = ""; // the thing's name
    }
}
