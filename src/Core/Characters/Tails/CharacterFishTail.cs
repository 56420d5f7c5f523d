using Framework.Custom;

namespace Framework.Extensions;

/// <summary>
/// A fish's tail in place of somebody's legs. Whoever stands floats and bobs, whoever falls sinks slowly. It is never saved:
/// before a save its wearer is as they are on land.
/// </summary>
public partial class CharacterFishTail : Behaviour
{
    private const float TAU = MathF.Tau;
    private const float WATER_DRAG = 2;
    private const float EASES_BY = 0.1f; // of the way, each frame

    public float baseOffset = 0.35f; // how high whoever stands floats, in units
    public float hoverSpeed = 0.5f;
    public float hoverHeight = 0.25f;
    public SpriteRenderer mainRenderer = null!;
    // Hanging, and sitting.
    public Sprite mainSpriteZero = null!;
    public Sprite mainSpriteOne = null!;
    public SpriteLayer[] layers = []; // the fins

    private CorvelleManager? _corvelleManager;
    private CharacterController? _character;
    private Rigidbody2D? _rigidBody;
    private Draggable? _draggable;
    private Transform? _body; // all that one sees of the wearer
    private Vector3 _peak;
    private bool _isHovering;
    private bool _equiped;
    private bool inited;
    private bool skipUpdate; // while a finger holds the wearer

    public bool Equiped => _equiped;

    // Whoever has just come out of the strip of people set themselves up only now, as they are on land.
    protected override void Start()
    {
        if (!_equiped) return;
        StopFollowingOutfits();
        FollowOutfits(); // after its wearer, who offers the trousers again at each change of clothes
        ReplaceLegs();
    }

    protected override void Update(float seconds)
    {
        if (_corvelleManager == null || skipUpdate || _body == null) return;
        float time = Time.Now * hoverSpeed;
        _peak.Y = _isHovering && _corvelleManager.enableFishTails ? (2 - MathF.Cos(time)) * hoverHeight : 0;
        if (_character is { state: CharacterState.Standing }) _peak.Y += baseOffset;
        _body.LocalPosition += (_peak - _body.LocalPosition) * EASES_BY;
        foreach (SpriteLayer fin in layers) fin.Swing(time / TAU % 1);
    }

    protected override void WhenDestroyed() => Release();

    public void Init(CorvelleManager manager, RoomManager? roomManager, CharacterController character)
    {
        _corvelleManager = manager;
        _character = character;
        inited = true;

        // Also of somebody who is shut in, where it does not wake up.
        HideFlags = NEVER_SAVE;
        foreach (Transform part in GetComponentsBelow<Transform>(includeInactive: true)) part.GameObject.HideFlags = NEVER_SAVE;
    }

    /// <summary>It begins to follow its wearer, whose legs are gone.</summary>
    /// <param name="forced">Even if it is switched off.</param>
    public void EquipAndSetup(bool forced)
    {
        if ((!IsEnabled && !forced) || _character == null) return;
        _rigidBody = _character.GetComponent<Rigidbody2D>();
        _body = _character.Transform.GetChild(0);
        _menu = _character.Transform.Children.Select(part => part.GetComponent<ContextMenu>()).FirstOrDefault(menu => menu != null);
        _draggable = _character.GetComponent<Draggable>();
        _draggable?.onPointerDrag += Draggable_onPointerDrag;
        _draggable?.onPointerUp += Draggable_onPointerUp;
        _draggable?.OnPlacedOnGround += Draggable_OnPlacedOnGround;
        _draggable?.OnFellDown += Draggable_OnFellDown;
        _character.onBodyStateChanged += Character_onBodyStateChanged;
        FollowOutfits();

        GameObject.IsActiveSelf = true;
        if (_body.Children is [_, var build, ..]) Transform.LocalScale = build.LocalScale.WithZ(1);
        Transform.LocalPosition = _character.age == CharacterAge.Baby ? default : new Vector3(0, 0.1f, 0);
        Transform.LocalAngle = 0;
        _equiped = true;
        skipUpdate = _draggable is { IsInHand: true };
        HideLegs();
    }

    /// <summary>Its wearer has legs again, and is as they were on land.</summary>
    public void UnequipAndDestroy()
    {
        if (!IsEnabled || _character == null) return;
        ShowLegs();
        Release();
        _equiped = false;
        DestroyNow(GameObject);
    }

    /// <summary>Leaves its wearer as they are to be saved.</summary>
    public void ShowLegs()
    {
        if (!_equiped) return;
        SetLegsActive(true);
        StopFloating();
        if (inited) SetWeight(_draggable?.gravityScale ?? 1, drag: 0);
        OfferTrousers();
        ShowLegwear(true);
        ShowPantsArea(true);
    }

    public void HideLegs()
    {
        if (!_equiped) return;
        ReplaceLegs();
        RefreshState();
    }

    private void Release()
    {
        _draggable?.onPointerDrag -= Draggable_onPointerDrag;
        _draggable?.onPointerUp -= Draggable_onPointerUp;
        _draggable?.OnPlacedOnGround -= Draggable_OnPlacedOnGround;
        _draggable?.OnFellDown -= Draggable_OnFellDown;
        _character?.onBodyStateChanged -= Character_onBodyStateChanged;
        StopFollowingOutfits();
    }

    private void ReplaceLegs()
    {
        SetLegsActive(false);
        if (inited) SetWeight(_corvelleManager?.corvelleManagerData.OrNone()?.underwaterGravity ?? 1, WATER_DRAG);
        KeepTrousers();
        ShowLegwear(false);
        ShowPantsArea(false);
    }

    private void SetLegsActive(bool active)
    {
        _character!.LegLeft?.GameObject.IsActiveSelf = active;
        _character.LegRight?.GameObject.IsActiveSelf = active;
    }

    private void SetWeight(float gravity, float drag)
    {
        if (_rigidBody != null)
        {
            _rigidBody.GravityScale = gravity;
            _rigidBody.LinearDrag = drag;
        }
    }

    private void RefreshState()
    {
        CharacterState state = _character!.state;
        bool sits = state == CharacterState.Sitting;
        GameObject.IsActiveSelf = !state.IsLying();
        mainRenderer.OrNone()?.Sprite = sits ? mainSpriteOne : mainSpriteZero;
        foreach (SpriteLayer fin in layers) fin.Pose(sits);
        if (state == CharacterState.Standing) StartFloating();
        else StopFloating();
    }

    private void StartFloating()
    {
        _isHovering = true;
        RaiseTouchArea();
    }

    private void StopFloating()
    {
        _isHovering = false;
        _body!.LocalPosition = default;
        LowerTouchArea();
    }

    private void Character_onBodyStateChanged(CharacterBase character, CharacterState state)
    {
        if (IsEnabled) RefreshState();
    }

    private void Draggable_onPointerDrag(DragInputData drag)
    {
        if (!IsEnabled || !inited) return;
        skipUpdate = true;
        StopFloating();
    }

    private void Draggable_onPointerUp(UpInputData release) => skipUpdate = false;

    private void Draggable_OnPlacedOnGround(PlacementCollider ground) => FloatAgain();

    private void Draggable_OnFellDown(Contact2D contact, DraggableBase fallen) => FloatAgain();

    private void FloatAgain()
    {
        if (IsEnabled && _character is { state: CharacterState.Standing }) StartFloating();
    }

    /// <summary>A fin, with its place and its swing for each of the two poses.</summary>
    public class SpriteLayer
    {
        public SpriteRenderer? renderer;
        // Hanging, and sitting.
        public Vector2 offsetZero;
        public Vector2 offsetOne;
        public float rotationZero; // degrees
        public float rotationOne; // degrees
        public AnimationCurve pattern = new(); // of one cycle, from 0 to 1
        public float strength; // degrees
        public float strengthOne; // degrees
        public bool isOne;

        private float angleZ;

        internal void Pose(bool sits)
        {
            isOne = sits;
            renderer.OrNone()?.Transform.LocalPosition = (sits ? offsetOne : offsetZero).WithZ(0);
        }

        internal void Swing(float fraction)
        {
            if (renderer == null) return;
            angleZ = pattern.Evaluate(fraction) * (isOne ? strengthOne : strength) + (isOne ? rotationOne : rotationZero);
            renderer.Transform.LocalAngle = angleZ;
        }
    }
}
