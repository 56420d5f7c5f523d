using Framework.Actions;
using Framework.Extensions;

namespace Framework.Custom;

/// <summary>
/// A riddle. The shadow of a hero on a stone wishes for one thing after another. As a hint, the shadow of the wished thing keeps falling
/// beside it. A child puts things into a bowl: the right one adds a stripe to a rainbow, and any other flies into a cave. With the last
/// stripe the shadow of the hero fades, and the hero himself is seen.
/// </summary>
/// <remarks>
/// Saves contain the names of this class and of its fields. The comments beside them tell what they mean. This is how the riddle goes on:
/// <list type="number">
/// <item><see cref="IE_ChooseWish"/> waits a while, chooses the next wish, and begins to hint.</item>
/// <item>The child puts a thing into the bowl. The hint stops while the thing sinks (<see cref="LetSink"/>).</item>
/// <item>
/// In the depth of the bowl, the thing is judged (<see cref="Transporter_OnEnter"/>). If it is wrong, the hint begins again. If it is
/// right, a stripe swings into view, and then the riddle goes on with the next wish, or ends.
/// </item>
/// </list>
/// </remarks>
[Saved]
public class CorvelleTwoTobrinShadow : Prop
{
    private const float SECONDS_TO_NEXT_WISH = 10;
    private const float SECONDS_BETWEEN_HINTS = 3;
    private const float HINT_FALL_HEIGHT = 2.3f; // units
    private const float HINT_FALL_SECONDS = 2.3f;
    private const float STRIPE_SWING_SECONDS = 2;
    private const float HERO_SHADOW_FADE_SECONDS = 0.1f;
    private const float CAVE_HALF_WIDTH = 0.6f; // units

    private static readonly Vector3 _shownStripeAngles = new(0, 6.5f, 0); // degrees; a missing stripe is seen from its edge
    private static readonly Color _transparent = new(1, 1, 1, 0);

    public Socket caveSocket = null!; // the cave, which takes the wrong things
    public Socket tempSocket = null!; // the bowl
    public int maxItems = 7; // how many things the shadow wishes for, one for each stripe
    public int acceptedItems; // the index of the stripe that comes next; after the last, this is 0 again
    public TriggerEvents transporter = null!; // the depth of the bowl: notices what has sunk into it
    public SpriteRenderer[] rainbow = []; // the stripes
    public List<DroppedItem> allItems = [];
    public SpriteRenderer itemShadow = null!; // the hint: the falling shadow of the wished thing
    public DroppedItem? randItem; // what the shadow wishes for now, or did last

    // Each new world draws from allItems what the shadow wishes for. This fills the two lists.
    public bool hasBeenGenerated;
    public List<DroppedItem> generatedItems = []; // the wishes
    public List<DroppedItem> availableItems = []; // the others, which nothing reads later

    public SpriteRenderer tobrin = null!; // the shadow of the hero

    private Vector3 _hintStart;
    private Routine? _hinting;
    private Routine? _choosingWish;
    private Routine? _fading;
    private ActionAudioControl? _stripeSound;

    /// <summary>How many wished things the child has found. The rainbow has as many stripes.</summary>
    private int FoundCount => generatedItems.Count(item => item.itemWasAccepted);

    protected override void Start()
    {
        if (!hasBeenGenerated) GenerateItems();
        randItem = generatedItems.Find(item => item.itemKey == randItem?.itemKey); // after a load, it is only a copy of the one in the list
        _stripeSound = GetComponent<ActionAudioControl>();
        itemShadow.SetUnlitColor(Color.Black);
        _hintStart = itemShadow.Transform.Position;
        ShowProgress();
        Restart(ref _choosingWish, IE_ChooseWish());

        TriggerEvents.Module depth = transporter.modules[0];
        depth.onEnter += Transporter_OnEnter;
        WhenGone(() => depth.onEnter -= Transporter_OnEnter);
        WhenReceived(tempSocket, LetSink);
        StopHintWhileSaving();
        WhenLoaded(() =>
        {
            foreach (SocketHandlerBase item in tempSocket.Elements.ToArray()) LetSink(item); // these were sinking when the room was saved
        });
    }

    /// <summary>Whether the child has found everything that the shadow wishes for.</summary>
    public bool CheckIfFull() => generatedItems.TrueForAll(item => item.itemWasAccepted);

    /// <summary>Turns all stripes to the front, whether they were earned or not. Nothing in the game calls this.</summary>
    public void ResetRainbow()
    {
        foreach (SpriteRenderer stripe in rainbow) stripe.Transform.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Draws what the shadow will wish for in this world.</summary>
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

    /// <summary>Shows all stripes that were earned, even if the child left the room while one was still swinging.</summary>
    private void ShowProgress()
    {
        foreach (SpriteRenderer stripe in rainbow.Take(FoundCount)) stripe.Transform.LocalEulerAngles = _shownStripeAngles;
        if (FoundCount > 0 && CheckIfFull()) tobrin.SetUnlitColor(_transparent);
    }

    /// <summary>Takes the falling shadow back to its start for each save, or it would begin there at the next visit.</summary>
    private void StopHintWhileSaving()
    {
        bool wasHinting = false;
        BeforeSave(() =>
        {
            if (_hinting is { IsRunning: true }) wasHinting = true; // and stays so, as this may be called several times in a pause
            StopHint();
        });
        AfterPause(() =>
        {
            if (wasHinting) Hint(SECONDS_BETWEEN_HINTS);
            wasHinting = false;
        });
    }

    /// <summary>Lets an item sink into the bowl.</summary>
    private void LetSink(SocketHandlerBase item)
    {
        item.GetComponent<Rigidbody2D>()?.BodyType = BodyType2D.Dynamic;
        StopHint();
    }

    /// <summary>Judges what has sunk into the depth of the bowl.</summary>
    private void Transporter_OnEnter(GameObject visitor)
    {
        Draggable? wished = FindWishedThing(visitor);
        if (wished is not null) Accept(wished);
        bool isUsedUp = wished?.GameObject == visitor;
        if (!isUsedUp) Refuse(visitor); // also what has carried the wished thing
    }

    /// <summary>
    /// Finds the wished thing. It has sunk into the bowl, or is carried by what has. Only the first thing that is on the list of wishes
    /// counts.
    /// </summary>
    private Draggable? FindWishedThing(GameObject visitor)
    {
        foreach (Draggable thing in visitor.GetComponentsBelow<Draggable>())
        {
            if (generatedItems.Find(item => item.itemKey == thing.Name) is not { } wish) continue;

            // Accepted things come back home, and may be tried again.
            bool isWishedNow = wish.itemKey == randItem?.itemKey && !wish.itemWasAccepted;
            return isWishedNow ? thing : null;
        }
        return null;
    }

    /// <summary>Uses up the wished thing, and adds a stripe for it.</summary>
    private void Accept(Draggable thing)
    {
        randItem!.itemWasAccepted = true;
        StopHint();
        StartRoutine(IE_ShowStripe(rainbow[acceptedItems]));
        acceptedItems = (acceptedItems + 1) % maxItems;
        thing.UseUp();
        tempSocket.GetComponent<BoxCollider2D>()?.IsEnabled = true; // in case that content has closed the bowl
    }

    /// <summary>
    /// Sends what is in the bowl to the cave, and goes on with the hint. If the cave doesn't take the thing, it falls down before the bowl.
    /// Does nothing with a visitor that isn't in the bowl, but has only touched its depth.
    /// </summary>
    private void Refuse(GameObject visitor)
    {
        if (visitor.GetComponent<SocketHandlerBase>() is not { } item || item.CurrentSocket != tempSocket) return;
        tempSocket.TryToRemove(item, drop: false);
        if (!SendToCave(item)) item.DropInFront(tempSocket.zone);
        Hint(SECONDS_BETWEEN_HINTS);
    }

    /// <summary>Sends an item to a random spot in the cave. Otherwise, all would lie in the corner that is nearest to the bowl.</summary>
    /// <returns>Whether the cave has taken the item.</returns>
    private bool SendToCave(SocketHandlerBase item)
    {
        if (item is not DraggableSocketHandler thing) return caveSocket.TryToReceive(item);

        // The thing is told where to lie in the cave. This must hold for this one time only.
        DraggableSocketHandler.OverrideSnappingOffset? usualOffset = thing.overrideSnappingOffset;
        thing.overrideSnappingOffset = (_, offset) => offset with { X = Chance.Range(-CAVE_HALF_WIDTH, CAVE_HALF_WIDTH) };
        bool isTaken = caveSocket.TryToReceive(item);
        thing.overrideSnappingOffset = usualOffset;
        return isTaken;
    }

    private void Hint(float delay)
    {
        if (randItem is { itemWasAccepted: false } wish) Restart(ref _hinting, IE_Hint(wish, delay));
    }

    private void StopHint()
    {
        StopRoutine(_hinting);
        HideHint();
    }

    private void HideHint()
    {
        itemShadow.GameObject.IsActiveSelf = false;
        itemShadow.Transform.Position = _hintStart;
    }

    private IEnumerator IE_ChooseWish()
    {
        yield return Wait.Seconds(SECONDS_TO_NEXT_WISH);
        List<DroppedItem> missing = generatedItems.FindAll(item => !item.itemWasAccepted);
        if (missing.Count == 0) yield break;
        randItem = missing[Chance.Range(0, missing.Count)];
        itemShadow.Sprite = randItem.blackItem;
        Hint(delay: 0);
    }

    private IEnumerator IE_Hint(DroppedItem wish, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        while (!wish.itemWasAccepted)
        {
            itemShadow.GameObject.IsActiveSelf = true;
            for (float passed = 0; passed < HINT_FALL_SECONDS; passed += Time.Delta)
            {
                itemShadow.Transform.Position = _hintStart - new Vector3(0, HINT_FALL_HEIGHT * passed / HINT_FALL_SECONDS, 0);
                yield return Wait.NextFrame;
            }
            HideHint();
            yield return Wait.Seconds(SECONDS_BETWEEN_HINTS);
        }
    }

    private IEnumerator IE_ShowStripe(SpriteRenderer stripe)
    {
        _stripeSound.OrNone()?.Execute();
        Vector3 start = stripe.Transform.LocalEulerAngles;
        yield return Progress.Over(STRIPE_SWING_SECONDS, share =>
            stripe.Transform.LocalEulerAngles = Vector3.Lerp(start, _shownStripeAngles, share));

        if (!CheckIfFull()) Restart(ref _choosingWish, IE_ChooseWish());
        else if (_fading is not { IsRunning: true }) _fading = StartRoutine(IE_FadeHeroShadow());
    }

    private IEnumerator IE_FadeHeroShadow()
    {
        Color start = tobrin.GetUnlitColor();
        yield return Progress.Over(HERO_SHADOW_FADE_SECONDS, share => tobrin.SetUnlitColor(Color.Lerp(start, _transparent, share)));
    }

    /// <summary>A thing that the shadow may wish for.</summary>
    [Saved]
    public class DroppedItem
    {
        public Sprite? blackItem; // the shadow of the thing
        public bool itemWasAccepted; // whether the child has found the thing
        public string itemKey = ""; // the name of the thing's object
    }
}
