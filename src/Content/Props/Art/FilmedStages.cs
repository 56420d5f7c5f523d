using static Content.Pictures.Studio;

namespace Content.Art;

/// <summary>
/// A theatre stage with a curtain, footlights and three scenes to choose from. A film camera in front of the stage films what happens
/// there, and screens in the room show the film.
/// </summary>
public static class FilmedStages
{
    private const string LENS = "Theatre/Eye"; // finds the lens at each visit; saved rooms have this name, so it must never change
    private const float LENS_Z = -10; // units: in front of everything in the room
    private const float FILMED_HEIGHT = 3.44f; // units of the stage that are on the film

    // The size is in pixels. The film is as high as the picture of a screen.
    private static readonly Asset<RenderTexture> _film = new("Film of the stage", () => new RenderTexture(158, 118));

    // Films the stage into the texture that is shown on the screens. A Camera component is never saved, so it is added at each visit. The
    // game finds this field by its type.
    private static readonly Fitting _lens =
        Fitting.AtEachVisit<Camera>(LENS, (lens, _) =>
        {
            lens.TargetTexture = _film;
            lens.OrthographicSize = FILMED_HEIGHT / 2;
        });

    /// <summary>Adds the stage with its foot at this position, and the film camera to the right of it.</summary>
    /// <param name="screens">The screens on which the film is shown: see <see cref="AddScreen"/>.</param>
    /// <returns>The floor of the stage.</returns>
    public static Surface AddFilmedStage(this Stage room, float x, float y, params SpriteRenderer[] screens)
    {
        Piece stage = room.AddFurniture("Theatre", x, y, shadowRadius: 236).Layers(StageBack);
        Piece scene = stage.Put(SceneCastle);
        scene.Tapped().Cycles(scene, SceneCastle, SceneSea, SceneSpace).Sounds(Sounds.House.Page);
        Surface floor = stage.AddShelf(left: -200, right: 200, y: -80).MadeOf(Grounds.Wood);
        stage.AddFront();
        stage.AddToggle(StageLampsOff, StageLampsOn, isOn: true, sound: Sounds.Switch.Lamp, glows: true);

        Piece lens = stage.AddPivot("Eye", 0, -251).FindableAs(LENS);
        lens.Transform.LocalZ = LENS_Z;
        room.AddFilmCamera(x + 334, y + 56, lens, screens);
        return floor;
    }

    /// <summary>Adds a screen that hangs from the ceiling. It is dark until a film camera shows its film there.</summary>
    /// <returns>The picture on the screen.</returns>
    public static SpriteRenderer AddScreen(this Stage room, float x, float y)
    {
        Piece screen = room.AddGroup("Screen", x, y).Layers(ScreenDark);
        Piece film = screen.Put(ScreenDark).Glowing();
        film.Renderer.IsEnabled = false;
        screen.Put(ScreenFrame).WobblesWhenPressed(Sounds.Tap.Glass);
        return film.Renderer;
    }

    /// <summary>Adds the curtain, the frame of the stage, and a ledge in front of the curtain.</summary>
    private static void AddFront(this Piece stage)
    {
        Piece open = stage.Put(StageCurtainOpen, 0, -454);
        Piece drawn = stage.Put(StageCurtainClosed, 0, -454);

        // The switch of a door is on while it is open, but this one is on while the curtain is drawn. So the two pictures and the sounds
        // change places.
        Switch curtainIsDrawn = stage.AddSwitch().Opens(open, drawn, DoorSounds.Curtain.Reversed);
        Piece front = stage.Put(StageFront);
        stage.AddShelf(left: -234, right: 234, y: -66).MadeOf(Grounds.Wood);
        curtainIsDrawn.PulledBy(drawn, front.TouchArea(0, -486, width: 440, height: 90));
    }

    /// <summary>Adds the film camera, which a tap switches on and off.</summary>
    /// <param name="lens">What films the stage. It is switched off while the film camera is.</param>
    private static void AddFilmCamera(this Stage room, float x, float y, Piece lens, SpriteRenderer[] screens)
    {
        Piece tripod = room.AddFurniture("Film camera", x, y, shadowRadius: 60);
        Piece off = tripod.Put(StageCameraOff);
        Piece on = tripod.Put(StageCameraOn);
        Switch filming = tripod.AddSwitch().Hides(off).Shows(on).Shows(lens).Loops(Sounds.PictureMachine.Film);

        // Each tap flips the switch, and also makes StageCamera show the film on the screens or stop that. So the two stay in step. A press
        // counts as a tap for both, because small children keep their finger there.
        tripod.Pressed().CountsAsTap();
        tripod.Tapped().Flips(filming).Wobbles().Sounds(Sounds.Switch.Knob);
        StageCamera showing = tripod.Add<StageCamera>();
        showing.renderTexture = _film;
        showing.spriteRenderers = screens;
        showing.clickable = tripod.Clickable;

        // The switch is saved, but the screens are always dark after a load. So the camera is switched off then, if it is on.
        ActionConditions stopFilming = filming.AddIdempotentAction();
        tripod.AfterLoad().Does(stopFilming.Revert);
    }
}
