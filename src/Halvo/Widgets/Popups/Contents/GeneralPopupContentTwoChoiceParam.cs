/*
 * Carries the button labels to GeneralPopupContentTwoChoice.InitWithParam, which accepts no other
 * type.
 */
namespace Halvo;

public sealed record GeneralPopupContentTwoChoiceParam(string leftChoice, string rightChoice);
