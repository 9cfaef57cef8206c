/*
 * Holds twelve localised texts as plain data, in three sets of a title, a body and two buttons.
 */
using Kelvo.Engine.Text;

namespace Kelvo.Game;

/// <summary>Asks how the player likes the game, and what follows from the answer.</summary>
public class RATE_ME_SO
{
    /// <summary>
    /// The null! only quiets the compiler. Each of these fields is null until it is assigned from
    /// outside, so that must happen before a text is read.
    /// </summary>
    public LocalisedText rate_me_enjoying_title = null!;
    public LocalisedText rate_me_enjoying_body = null!;
    public LocalisedText rate_me_enjoying_button1 = null!;
    public LocalisedText rate_me_enjoying_button2 = null!;
    public LocalisedText rate_me_great_title = null!;
    public LocalisedText rate_me_great_body = null!;
    public LocalisedText rate_me_great_button1 = null!;
    public LocalisedText rate_me_great_button2 = null!;
    public LocalisedText rate_me_sorry_title = null!;
    public LocalisedText rate_me_sorry_body = null!;
    public LocalisedText rate_me_sorry_button1 = null!;
    public LocalisedText rate_me_sorry_button2 = null!;
}
