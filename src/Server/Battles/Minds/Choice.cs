namespace Halvo.Server;

/// <summary>What a computer player does next: walk, play a card, or both in this order.</summary>
/// <param name="Cell">Where it stands afterwards.</param>
/// <param name="Aim">Of the card.</param>
sealed record Choice(IntVector2 Cell, HandCard? Card, IntVector2 Aim, double Worth);
