namespace Content;

/// <summary>Makes pieces of a place change with the hour and the weather, such as windows that light up at night.</summary>
public static class HoursAndWeather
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
        /// Adds a switch like <see cref="AtNight"/> to scenery, which is built anew at each visit. If the place is built at night, the
        /// switch is on from the beginning, so that nobody sees the scenery change as the place opens.
        /// </summary>
        public Switch AtNightInScenery() => piece.AddNightSwitch(startsOn: IsNight);

        /// <summary>Covers a window with another view at night, which is a little brighter than the room.</summary>
        public Piece ShowsAtNight(Picture view)
        {
            piece.AtNight().Shows(piece.AddGroup("Night").Glowing(amount: 0.6f).Layers(view));
            return piece;
        }

        /// <summary>
        /// Adds a switch that is on in these weathers. Use it only for scenery. The switch starts as if the sun shone, because rain and
        /// snow are announced when a place opens, but sunshine is not.
        /// </summary>
        public Switch InWeather(params WeatherState[] weathers)
        {
            Switch state = piece.AddSwitch(isOn: weathers.Contains(WeatherState.sunny));
            ActionConditions change = state.AddIdempotentAction();
            piece.Listen(new()
            {
                SunComesOut = SwitchIn(WeatherState.sunny),
                RainBegins = SwitchIn(WeatherState.rain),
                SnowBegins = SwitchIn(WeatherState.snow),
            });
            return state;

            FrameworkEvent SwitchIn(WeatherState weather)
            {
                bool isOn = weathers.Contains(weather);
                return Calling(isOn ? change.Execute : change.Revert);
            }
        }

        /// <summary>Lights the windows of a house while it is night.</summary>
        /// <param name="lights">A picture of the lit windows only. It fades in over the house.</param>
        /// <param name="behind">The place behind the windows. If the child has put out the light there, the windows are dark.</param>
        public Piece LitAtNight(Picture lights, PlaceDefinition? behind = null)
        {
            Piece windows = piece.AddGroup("Lights").Layers(lights).Glowing().IgnoredByLamps().IgnoredByFingers();
            piece.AtNightInScenery().Fades(windows);
            if (behind is null) return piece;

            FlatLightRoomAmbientHandler lightBehind = windows.Add<FlatLightRoomAmbientHandler>(); // makes the windows as bright as the room
            lightBehind.roomName = behind.Name;
            lightBehind.flatLightReceivers = [windows.GetOrAdd<FlatLightReceiver>()];
            return piece;
        }

        private Switch AddNightSwitch(bool startsOn)
        {
            Switch night = piece.AddSwitch(startsOn);

            // The hour is announced again whenever a place opens. This action does nothing if the switch is in the right position already.
            // Otherwise, a lamp that the child has put out at night would come on again.
            ActionConditions change = night.AddIdempotentAction();
            piece.Listen(new() { DayBegins = Calling(change.Revert), NightBegins = Calling(change.Execute) });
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
