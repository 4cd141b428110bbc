/*
 * Declares an empty class: it carries no state and no behaviour.
 */
namespace Game.Models.Offers;

public class OfferVo;
