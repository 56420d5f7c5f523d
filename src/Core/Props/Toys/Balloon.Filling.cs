namespace Framework.Extensions;

// Blown up by somebody or by a machine, and breathed in.
public partial class Balloon
{
    private const float emotionPitchOffset = 0.5f;
    private const float TOO_LARGE = 1.4f; // of its full size
    private const float BREATHES_IN_AFTER = 0.5f; // seconds

    private Tween? characterBlowTweener;
    private Tween? characterDeflateTweener;
    private Tween? machineBlowTweener;
    private Socket? _mouth; // at which it is
    private CharacterController? character; // whose that is
    private bool isOnCharacterMouth;

    private Transform InflatedTransform => inflatedSpriteRenderer.Transform;

    private float Size => InflatedTransform.LocalScale.X;

    /// <summary>For a machine, before it blows.</summary>
    public void SetOnBlowerSprite() => mainSpriteRenderer.OrNone()?.Sprite = onBlowerSprite;

    /// <summary>A machine fills it with helium, and lets it go.</summary>
    public void BlowByMachine()
    {
        _draggable.draggableCollider.IsEnabled = false;
        currentCharacterBlowsNeeded = -1;
        ChangeToInflatedSpriteRenderer();
        machineBlowAudioController.OrNone()?.Play();
        machineBlowTweener = Resize(1, 2 * blowingSpeed, Ease.Linear).WhenComplete(FlyOffTheMachine);
        inflatedWithHelium = true;
        inflatedWithBreath = false;
        stringSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = true;
    }

    public void BlowByCharacter()
    {
        characterBlowAudioController.OrNone()?.Play();
        ChangeToInflatedSpriteRenderer();
        float missing = 1 - Size;
        int breaths = currentCharacterBlowsNeeded--;
        characterBlowTweener = currentCharacterBlowsNeeded < 0
            ? Resize(TOO_LARGE, blowingSpeed, Ease.OutSine)
            : Resize(Size + missing / breaths, blowingSpeed, Ease.OutBack);
        characterBlowTweener.WhenComplete(TakeNextBreath);
        if (currentCharacterBlowsNeeded != 0) return;

        inflatedWithBreath = true;
        _body.GravityScale = breathGravityScale;
        _draggable.supportCollider.SharedMaterial = bounceMaterial;
    }

    /// <summary>Whoever has it at the mouth breathes the helium in.</summary>
    public void DeflateByCharacter()
    {
        characterDeflateAudioController.OrNone()?.Play();
        stringSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = false;
        character.OrNone()?.GetComponentBelow<CharacterFace>()?.SetEmotionPitchOffset(emotionPitchOffset);
        inflatedWithHelium = false;
        // Let go meanwhile, it falls.
        _body.GravityScale = _draggable.gravityScale;
        _draggable.ignoreGravity = false;
        characterDeflateTweener = Resize(startingInflateScale, 2 * blowingSpeed, Ease.OutSine).WhenComplete(() =>
        {
            _socketHandler.DiscardFromCurrentSocket(drop: true);
            Empty();
        });
    }

    private void SocketHandler_OnOverSocketEnter(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket is not Socket mouth || !mouth.HasTag(SocketTagValues.CHARACTER_MOUTH) || shouldBeDestroyed) return;
        LeaveMouth();
        _mouth = mouth;
        character = mouth.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>(); // not who holds a pet
        isOnCharacterMouth = currentCharacterBlowsNeeded > 0;
        if (!isOnCharacterMouth && inflatedWithHelium) CallLater(nameof(DeflateByCharacter), BREATHES_IN_AFTER);
        else CallLater(nameof(BlowByCharacter), characterBlowDelay);
    }

    // It comes to the next mouth before it has left the last. Let go there, it still gets the breath that was to come.
    private void SocketHandler_OnOverSocketExit(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket != _mouth) return;
        bool isDue = isOnCharacterMouth && IsCallPending(nameof(BlowByCharacter)) && _draggable.IsLetGoAt(_mouth);
        LeaveMouth();
        if (isDue) BlowByCharacter();
    }

    private void LeaveMouth()
    {
        _mouth = null;
        character = null;
        isOnCharacterMouth = false;
        CancelCalls(nameof(BlowByCharacter));
        CancelCalls(nameof(DeflateByCharacter));
    }

    private void TakeNextBreath()
    {
        if (currentCharacterBlowsNeeded < 0) Pop();
        else if (isOnCharacterMouth && currentCharacterBlowsNeeded > 0) CallLater(nameof(BlowByCharacter), characterBlowDelay);
        _draggable.CalculateColliders();
    }

    private void FlyOffTheMachine()
    {
        _draggable.draggableCollider.IsEnabled = true;
        _draggable.CalculateColliders();
        _socketHandler.DiscardFromCurrentSocket(drop: true);
        Rise();
    }

    private void ChangeToInflatedSpriteRenderer()
    {
        if (inflatedSpriteRenderer.GameObject.IsActiveSelf) return;
        if (inflatedSprites.Length > 0) inflatedSpriteRenderer.Sprite = inflatedSprites[Chance.Range(0, inflatedSprites.Length)];
        else Debug.Log("Assign atleast one value to the inflatedSprites array.");
        Color color = inflatedSpriteRendererColors.Length > 0
            ? inflatedSpriteRendererColors[Chance.Range(0, inflatedSpriteRendererColors.Length)] : Color.White;
        _light.OrNone()?.SetOriginalColor(inflatedSpriteRenderer, color);

        mainSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = false;
        InflatedTransform.LocalScale = new Vector3(startingInflateScale);
        inflatedSpriteRenderer.GameObject.IsActiveSelf = true;
    }

    private Tween Resize(float size, float speed, Ease ease)
    {
        InflatedTransform.KillTweens();
        return InflatedTransform.TweenScale(size, MathF.Abs(size - Size) / speed).Eased(ease);
    }

    private void Empty()
    {
        inflatedWithHelium = false;
        inflatedWithBreath = false;
        currentCharacterBlowsNeeded = characterBlowsNeeded;
        stringSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = false;
        if (mainSpriteRenderer != null)
        {
            mainSpriteRenderer.Sprite = defaultMainSprite;
            mainSpriteRenderer.GameObject.IsActiveSelf = true;
            inflatedSpriteRenderer.GameObject.IsActiveSelf = false;
        }
        _body.GravityScale = _draggable.gravityScale;
        _draggable.ignoreGravity = false;
        _draggable.supportCollider.SharedMaterial = null;
        _draggable.CalculateColliders();
    }
}
