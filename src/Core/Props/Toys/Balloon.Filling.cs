namespace Framework.Extensions;

// How a balloon is blown up by somebody or by a machine, and how the helium is breathed in.
public partial class Balloon
{
    private const float FIRST_SIZE = 0.4f; // as a share of the full size, when it begins to grow
    private const float BURSTING_SIZE = 1.4f; // as a share of the full size
    private const float HELIUM_VOICE_PITCH = 0.5f; // added to the pitch of somebody's voice
    private const float SECONDS_UNTIL_BREATHED_IN = 0.5f;

    private Tween? _deflating; // while the helium is breathed in; a save ends this
    private Socket? _mouth; // the mouth at which it is held; null for none
    private CharacterController? _personAtMouth; // null if the mouth is a pet's
    private bool _isBlownUntilFull; // whether one breath follows the other at this mouth

    private Transform InflatedTransform => inflatedSpriteRenderer.Transform;

    private bool HasRoomForBreath => currentCharacterBlowsNeeded > 0;

    private float HeliumSpeed => 2 * blowingSpeed; // helium goes in and out twice as fast as breath

    private float Size => InflatedTransform.LocalScale.X; // as a share of the full size

    /// <summary>Shows the empty balloon as it sits on a machine. The machine calls this before it blows.</summary>
    public void SetOnBlowerSprite() => mainSpriteRenderer.OrNone()?.Sprite = onBlowerSprite;

    /// <summary>Fills the balloon with helium. When it is full, it flies off the machine.</summary>
    public void BlowByMachine()
    {
        _draggable.draggableCollider.IsEnabled = false;
        currentCharacterBlowsNeeded = -1; // no room for breath
        Filling = Gas.Helium;
        ShowInflated();
        _machineSound.OrNone()?.Play();
        Resize(1, HeliumSpeed, Ease.Linear).WhenComplete(FlyOffTheMachine);
        stringSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = true;
    }

    /// <summary>Blows one breath into the balloon. If it is full already, it bursts at the end of this breath.</summary>
    public void BlowByCharacter()
    {
        _breathSound.OrNone()?.Play();
        ShowInflated();
        if (HasRoomForBreath) Grow();
        else GrowUntilItBursts();
    }

    /// <summary>Lets the person at whose mouth the balloon is breathe the helium in. This gives them a high voice.</summary>
    public void DeflateByCharacter()
    {
        _deflatingSound.OrNone()?.Play();
        stringSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = false;
        _personAtMouth.OrNone()?.GetComponentBelow<CharacterFace>()?.SetEmotionPitchOffset(HELIUM_VOICE_PITCH);
        Filling = Gas.Nothing;
        FallLikeOthers();
        _deflating = Resize(FIRST_SIZE, HeliumSpeed, Ease.OutSine).WhenComplete(() =>
        {
            _socketHandler.DiscardFromCurrentSocket(drop: true);
            Empty();
        });
    }

    private void ListenToMouths()
    {
        _light = Require<FlatLightReceiver>(); // gives the balloon its colour when it is blown up
        if (_light is null) return;
        _socketHandler.onOverSocketEnter += ComeToMouth;
        _socketHandler.onOverSocketExit += GoFromMouth;
        WhenGone(() =>
        {
            _socketHandler.onOverSocketEnter -= ComeToMouth;
            _socketHandler.onOverSocketExit -= GoFromMouth;
        });
    }

    private void ComeToMouth(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket is not Socket mouth || !mouth.HasTag(SocketTagValues.CHARACTER_MOUTH) || shouldBeDestroyed) return;
        ForgetMouth();
        _mouth = mouth;
        _personAtMouth = mouth.GetComponentAbove<Draggable>()?.GetComponent<CharacterController>(); // not the person who holds a pet
        _isBlownUntilFull = HasRoomForBreath;
        if (_isBlownUntilFull) BlowSoon();
        else if (Filling == Gas.Helium) CallLater(nameof(DeflateByCharacter), SECONDS_UNTIL_BREATHED_IN);
        else BlowSoon(); // one breath too many, which bursts the balloon
    }

    private void GoFromMouth(SocketBase socket, ZoneEventData zone, DraggableEventData drag)
    {
        if (socket != _mouth) return; // the balloon has come to another mouth before it left this one

        // Small children often let go at once. The breath that was about to come is blown nevertheless.
        bool isBreathMissing = _isBlownUntilFull && IsCallPending(nameof(BlowByCharacter)) && _draggable.IsLetGoAt(_mouth);
        ForgetMouth();
        if (isBreathMissing) BlowByCharacter();
    }

    /// <summary>Ends what goes on between the balloon and a mouth. A breath that has begun isn't cut short.</summary>
    private void ForgetMouth()
    {
        _mouth = null;
        _personAtMouth = null;
        _isBlownUntilFull = false;
        CancelCalls(nameof(BlowByCharacter));
        CancelCalls(nameof(DeflateByCharacter));
    }

    private void Grow()
    {
        float growth = (1 - Size) / currentCharacterBlowsNeeded; // each breath adds as much
        currentCharacterBlowsNeeded--;
        Resize(Size + growth, blowingSpeed, Ease.OutBack).WhenComplete(() =>
        {
            if (_isBlownUntilFull && HasRoomForBreath) BlowSoon();
            _draggable.CalculateColliders();
        });
        if (HasRoomForBreath) return;
        Filling = Gas.Breath;
        _body.GravityScale = BREATH_GRAVITY_SCALE;
        _draggable.supportCollider.SharedMaterial = bounceMaterial;
    }

    private void GrowUntilItBursts()
    {
        currentCharacterBlowsNeeded--;
        Resize(BURSTING_SIZE, blowingSpeed, Ease.OutSine).WhenComplete(() =>
        {
            Burst();
            _draggable.CalculateColliders();
        });
    }

    private void BlowSoon() => CallLater(nameof(BlowByCharacter), characterBlowDelay);

    private void FlyOffTheMachine()
    {
        _draggable.draggableCollider.IsEnabled = true;
        _draggable.CalculateColliders();
        _socketHandler.DiscardFromCurrentSocket(drop: true);
        Rise();
    }

    /// <summary>
    /// Shows the balloon as it begins to grow, with a shape and a colour by chance. One that grows already stays as it is.
    /// </summary>
    private void ShowInflated()
    {
        if (inflatedSpriteRenderer.GameObject.IsActiveSelf) return;
        if (inflatedSprites.Length > 0) inflatedSpriteRenderer.Sprite = inflatedSprites[Chance.Range(0, inflatedSprites.Length)];
        else Debug.Log("Assign atleast one value to the inflatedSprites array.");
        Color color = Color.White;
        if (inflatedSpriteRendererColors.Length > 0)
            color = inflatedSpriteRendererColors[Chance.Range(0, inflatedSpriteRendererColors.Length)];
        _light.OrNone()?.SetOriginalColor(inflatedSpriteRenderer, color);

        mainSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = false;
        InflatedTransform.LocalScale = new Vector3(FIRST_SIZE);
        inflatedSpriteRenderer.GameObject.IsActiveSelf = true;
    }

    /// <summary>Changes the size of the balloon bit by bit.</summary>
    /// <param name="size">As a share of the full size.</param>
    /// <param name="speed">How much the size changes in a second, also as a share of the full size.</param>
    private Tween Resize(float size, float speed, Ease ease)
    {
        InflatedTransform.KillTweens();
        return InflatedTransform.TweenScale(size, MathF.Abs(size - Size) / speed).Eased(ease);
    }

    /// <summary>Makes this an empty balloon again.</summary>
    private void Empty()
    {
        Filling = Gas.Nothing;
        currentCharacterBlowsNeeded = characterBlowsNeeded;
        stringSpriteRenderer.OrNone()?.GameObject.IsActiveSelf = false;
        if (mainSpriteRenderer != null) // without a picture of the empty balloon, the other one stays
        {
            mainSpriteRenderer.Sprite = defaultMainSprite;
            mainSpriteRenderer.GameObject.IsActiveSelf = true;
            inflatedSpriteRenderer.GameObject.IsActiveSelf = false;
        }
        FallLikeOthers();
        _draggable.supportCollider.SharedMaterial = null;
        _draggable.CalculateColliders();
    }

    /// <summary>Lets the balloon fall as fast as any other toy.</summary>
    private void FallLikeOthers()
    {
        _body.GravityScale = _draggable.gravityScale;
        _draggable.ignoreGravity = false;
    }
}
