namespace Content;

/// <summary>Makes pieces of a place change with the hour and the weather, such as windows that light up at night.</summary>
public static class Hours
{
    internal static bool IsNight => ManagerRunner.Find<EnvironmentManager>() is { isDaytime: false };

    extension(Piece piece)
    {
        /// <summary>
        /// Adds a switch that goes on when night falls and off at daybreak. It is off at first. If the hour has changed while the child was
        /// away, the switch follows when they come back.
        /// </summary>
        public Switch AtNight() => piece.AddNightSwitch(startsOn: false);

        /// <summary>
        /// Adds such a switch as <see cref="AtNight"/> for scenery, which is built anew at each visit. At night it is on from the
        /// beginning, so that nobody sees the scenery change as the place opens.
        /// </summary>
        public Switch AllNight() => piece.AddNightSwitch(startsOn: IsNight);

        /// <summary>Covers a window with another view at night, which is a little brighter than the room.</summary>
        public Piece ShowsAtNight(Picture view)
        {
            piece.AtNight().Shows(piece.AddGroup("Night").Glowing(amount: 0.6f).Layers(view));
            return piece;
        }

        /// <summary>
        /// Adds a switch that is on in these weathers. Use it only for scenery, which is built for sunshine at each visit: when a place
        /// opens, only rain and snow are announced.
        /// </summary>
        public Switch InWeather(params WeatherState[] weathers)
        {
            Switch state = piece.AddSwitch(isOn: weathers.Contains(WeatherState.sunny));
            ActionConditions change = state.AddIdempotentAction(); // turns the switch on when it is executed, and off when it is reverted
            piece.Listen(new()
            {
                events3 = EventOf(WeatherState.sunny),
                events4 = EventOf(WeatherState.rain),
                events5 = EventOf(WeatherState.snow),
            });
            return state;

            FrameworkEvent EventOf(WeatherState weather) => Calling(weathers.Contains(weather) ? change.Execute : change.Revert);
        }

        /// <summary>Lights the windows of a house while it is night.</summary>
        /// <param name="lights">A picture of the lit windows only. It fades in over the house.</param>
        /// <param name="behind">The place behind the windows. If the child has put out the light there, the windows are dark.</param>
        public Piece LitAtNight(Picture lights, PlaceDefinition? behind = null)
        {
            Piece windows = piece.AddGroup("Lights").Layers(lights).Glowing().IgnoredByLamps().IgnoredByFingers();
            piece.AllNight().Fades(windows);
            if (behind is null) return piece;

            FlatLightRoomAmbientHandler lamps = windows.Add<FlatLightRoomAmbientHandler>();
            lamps.roomName = behind.Name;
            lamps.flatLightReceivers = [windows.GetOrAdd<FlatLightReceiver>()];
            return piece;
        }

        private Switch AddNightSwitch(bool startsOn)
        {
            Switch night = piece.AddSwitch(startsOn);

            // The hour is announced again whenever a place opens. Only a change may move the switch: otherwise, a lamp that the child has
            // put out at night would come on again.
            ActionConditions change = night.AddIdempotentAction();
            piece.Listen(new()
            {
                events1 = Calling(change.Revert), // daybreak
                events2 = Calling(change.Execute), // nightfall
            });
            return night;
        }

        private void Listen(ManagerEvents.EnvironmentModule module)
        {
            ManagerEvents events = piece.GetOrAdd<ManagerEvents>();
            events.environmentModules = [.. events.environmentModules, module];
        }
    }

    private static FrameworkEvent Calling(Action method) => new FrameworkEvent().Wire(method);
}
