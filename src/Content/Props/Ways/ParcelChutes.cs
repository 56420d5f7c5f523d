namespace Content.Ways;

/// <summary>The two ends of a pipe that carries things between places. Neither is saved, so both are scenery.</summary>
public static class ParcelChutes
{
    private const float GULP_SECONDS = 0.9f;

    extension(Backdrop scenery)
    {
        /// <summary>Adds the hatch, by the middle of its sill. What is let go in it is sucked up the pipe.</summary>
        /// <param name="sign">A picture of the place to which things go.</param>
        public void ChuteTo(PlaceDefinition destination, Picture sign, float x, float y)
        {
            Piece chute = scenery.Thing("Parcel chute", x, y);
            chute.Put(Pictures.Kitchen.ChutePipe).Answers(Sounds.Tap.Metal);
            Piece lump = chute.Thing("Lump", 0, -200);
            Piece bulge = lump.Put(Pictures.Kitchen.ChuteBulge);
            Piece body = chute.Put(Pictures.Kitchen.Chute).Answers(Sounds.Toy.WhistleUp);
            chute.Put(sign, 0, -156);
            Switch gulp = chute.Switch().Shows(bulge).Moves(lump, 0, -300, seconds: 2 * GULP_SECONDS);

            // At once: a thing on its way into a socket of the scenery would be in no file.
            Holder hatch = chute.Container(0, -6, width: 130, reach: 140).Capacity(1);
            hatch.Socket.receiveData.snapDuration = 0;
            hatch.GivenByFinger.Sounds(Sounds.Toy.WhistleUp).Wobbles(body).Puffs(Puff.Sparkles, 0, -40).TurnsOn(gulp)
                .After(GULP_SECONDS).TurnsOff(gulp);

            RoomItemSender sender = hatch.Add<RoomItemSender>();
            sender.socket = hatch.Socket;
            sender.goToRoomName = destination.Name;
        }

        /// <summary>Adds the mouth, out of which falls what was sent. Something of the furniture should catch it.</summary>
        /// <param name="sign">A picture of the place from which things come.</param>
        public void ChuteFrom(PlaceDefinition origin, Picture sign, float x, float y)
        {
            Piece chute = scenery.Thing("Parcel chute", x, y);
            Piece mouth = chute.Put(Pictures.Bathroom.ChuteMouth);
            mouth.Pressed().Wobbles().Sounds(Sounds.Body.Hiccup);
            chute.Put(sign, 0, -44).Scaled(0.8f);
            chute.Thing("Outlet", 0, 70).Add<RoomItemReceiver>().originalRoomName = origin.Name;
        }
    }
}
