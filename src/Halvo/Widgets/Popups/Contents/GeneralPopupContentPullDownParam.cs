/*
 * Lists the texts to choose from; a text's position here is the index reported for it.
 */
using System.Collections.Generic;

namespace Halvo;

public sealed record GeneralPopupContentPullDownParam(List<string> texts);
