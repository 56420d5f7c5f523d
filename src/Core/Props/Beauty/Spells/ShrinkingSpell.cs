using Framework.Actions;

namespace Framework.Extensions;

/// <summary>Makes a person tiny for a while.</summary>
internal sealed class ShrinkingSpell(CharacterController person) : Spell(person)
{
    private const float TINY_SCALE = 0.2f;
    private const float SHRINKING_SECONDS = 0.2f; // and again as long to grow back
    private const float TINY_SECONDS = 5;
    private const float SMALLEST_TOUCH_AREA = 0.7f; // units: a finger must be able to catch a tiny person

    private Rect _fullTouchArea; // the person's touch area at their own size, in units from their pivot

    public override IEnumerator IE_Run()
    {
        Person.DisableEmotionsMenu();
        Person.GetComponent<DraggableSocketHandler>()?.IsEnabled = false; // a tiny person fits into no seat
        foreach (WobbleAction wobble in Picture.GetComponents<WobbleAction>())
        {
            wobble.Halt(finish: false);
            wobble.IsEnabled = false; // a wobble would return to the size at which it began
        }
        if (Body.draggableCollider is BoxCollider2D box) _fullTouchArea = new Rect(box.Offset - box.Size / 2, box.Size);

        yield return Progress.Over(SHRINKING_SECONDS, share => Resize(Maths.Lerp(1, TINY_SCALE, share)));
        yield return Wait.Seconds(TINY_SECONDS);
        yield return Progress.Over(SHRINKING_SECONDS, share => Resize(Maths.Lerp(TINY_SCALE, 1, share)));
    }

    public override void Undo()
    {
        Resize(1);
        foreach (WobbleAction wobble in Picture.GetComponents<WobbleAction>()) wobble.IsEnabled = true;
        Person.GetComponent<DraggableSocketHandler>()?.IsEnabled = true;
        Person.EnableEmotionsMenu();
    }

    /// <summary>Scales the person. Their feet stay on the ground, unless a finger carries them.</summary>
    private void Resize(float scale)
    {
        float feetY = Body.FootY;
        Picture.LocalScale = new Vector3(scale, scale, 1);
        if (Body.draggableCollider is BoxCollider2D box) ResizeTouchArea(box, scale);
        Body.CalculateColliders(draggable: false, support: true); // the touch area has just been set
        bool isCarried = Body is { IsInHand: true, WasDragged: true };
        if (!isCarried) Person.Transform.Y += feetY - Body.FootY;
    }

    /// <summary>Scales the touch area, but never below the size that a finger can catch.</summary>
    private void ResizeTouchArea(BoxCollider2D box, float scale)
    {
        Rect scaled = new(_fullTouchArea.Min * scale, _fullTouchArea.Size * scale);
        box.Size = Vector2.Max(scaled.Size, new Vector2(SMALLEST_TOUCH_AREA));
        box.Offset = new Vector2(scaled.Center.X, scaled.Min.Y + box.Size.Y / 2);
    }
}
