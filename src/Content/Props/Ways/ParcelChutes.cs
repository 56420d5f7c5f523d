namespace Content.Ways;

/// <summary>
/// A pipe that carries things from one place to another, with a hatch at one end and a mouth at the other. Both ends belong to the scenery,
/// which is built anew at each visit, because their components can't be saved.
/// </summary>
public static class ParcelChutes
{
    private const float GULP_SECONDS = 0.9f; // how long a thing is seen as a bulge in the pipe

    extension(Backdrop scenery)
    {
        /// <summary>
        /// Adds the hatch. A thing that is let go in it is sucked up the pipe. The position is the middle of the hatch's sill.
        /// </summary>
        /// <param name="sign">A picture of the place to which things go.</param>
        public void ChuteTo(PlaceDefinition destination, Picture sign, float x, float y)
        {
            Piece chute = scenery.AddGroup("Parcel chute", x, y);
            chute.Put(Pictures.Kitchen.ChutePipe).WobblesWhenPressed(Sounds.Tap.Metal);
            Piece bulgePath = chute.AddGroup("Lump", 0, -200);
            Piece bulge = bulgePath.Put(Pictures.Kitchen.ChuteBulge);
            Piece body = chute.Put(Pictures.Kitchen.Chute).WobblesWhenPressed(Sounds.Toy.WhistleUp);
            chute.Put(sign, 0, -156);

            // The bulge moves up the pipe, and vanishes half way, when the switch is turned off.
            Switch gulp = chute.AddSwitch().Shows(bulge).Moves(bulgePath, 0, -300, seconds: 2 * GULP_SECONDS);

            Holder hatch = chute.AddContainer(0, -6, width: 130, reachAbove: 140).Capacity(1);
            hatch.Socket.receiveData.snapDuration = 0; // things that glide into a socket of the scenery during a save would be lost
            hatch.GivenByFinger.Sounds(Sounds.Toy.WhistleUp).Wobbles(body).Puffs(Puff.Sparkles, 0, -40).TurnsOn(gulp)
                .After(GULP_SECONDS).TurnsOff(gulp);

            RoomItemSender sender = hatch.Add<RoomItemSender>();
            sender.socket = hatch.Socket;
            sender.goToRoomName = destination.Name;
        }

        /// <summary>Adds the mouth, from which things fall that were sent here. Place some furniture below that catches them.</summary>
        /// <param name="sign">A picture of the place from which things come.</param>
        public void ChuteFrom(PlaceDefinition origin, Picture sign, float x, float y)
        {
            Piece chute = scenery.AddGroup("Parcel chute", x, y);
            Piece mouth = chute.Put(Pictures.Bathroom.ChuteMouth);
            mouth.Pressed().Wobbles().Sounds(Sounds.Body.Hiccup);
            chute.Put(sign, 0, -44).Scaled(0.8f);
            chute.AddGroup("Outlet", 0, 70).Add<RoomItemReceiver>().originalRoomName = origin.Name;
        }
    }
}
